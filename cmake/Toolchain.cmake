set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)

option(MASA_SANITIZE "Build with the address and undefined-behaviour sanitizers" OFF)

add_compile_options(-Wall -Wextra -Wpedantic -Wshadow=local -Wnon-virtual-dtor -Wno-missing-field-initializers)
if(NOT CMAKE_BUILD_TYPE STREQUAL "Release")  # a newer compiler must not keep a player from playing
  add_compile_options(-Werror)
endif()
if(MASA_SANITIZE)
  # Also numbers that no integer holds: they come from packets.
  add_compile_options(-fsanitize=address,undefined,float-cast-overflow -fno-sanitize-recover=all
    -fno-omit-frame-pointer)
  # Each test is a process: at a fixed place it starts in half the time.
  add_link_options(-fsanitize=address,undefined -no-pie)
endif()
# Optimising, this compiler takes some joined texts for endless ones.
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG -Wno-restrict -Wno-stringop-overflow -Wno-array-bounds")
# A debug build carries enough for a backtrace; full variable info would triple the link time.
set(CMAKE_CXX_FLAGS_DEBUG "-g1 -O0")

# All optional: a plain cmake works without them, only slower.
find_program(CCACHE ccache)
if(CCACHE)
  # Each clone keeps the precompiled headers that it made: one that was broken once would break every other.
  set(CMAKE_CXX_COMPILER_LAUNCHER
      ${CMAKE_COMMAND} -E env
      CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()
find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()
