// This file is compiled only to create the precompiled header that all tests share.
