#include "engine/network/ByteBuffer.h"

#include <gmock/gmock.h>

using engine::ByteBuffer;

TEST(ByteBuffer, ReadsBackWhatWasWritten) {
    ByteBuffer buffer;
    buffer.writeByte(-3);
    buffer.writeShort(-2);
    buffer.writeInt(-70000);
    buffer.writeDouble(12.5);
    buffer.writeString("Işıl ağaç");

    EXPECT_EQ(buffer.readByte(), -3);
    EXPECT_EQ(buffer.readShort(), -2);
    EXPECT_EQ(buffer.readInt(), -70000);
    EXPECT_EQ(buffer.readDouble(), 12.5);
    EXPECT_EQ(buffer.readString(), "Işıl ağaç");
    EXPECT_EQ(buffer.remaining(), 0u);
}

TEST(ByteBuffer, NeverReadsPastItsEnd) {
    ByteBuffer buffer;
    buffer.writeShort(500);
    EXPECT_THROW(buffer.readString(), engine::EndOfData);
    buffer.rewind();
    EXPECT_THROW(buffer.readInt(), engine::EndOfData);
    EXPECT_THROW(buffer.readText(-1), engine::EndOfData);
}

TEST(ByteBuffer, ShowsBrokenTextAsReplacementCharacters) {
    ByteBuffer buffer;
    buffer.writeString("a\xFFz");
    EXPECT_EQ(buffer.readString(), "a\uFFFDz");
}
