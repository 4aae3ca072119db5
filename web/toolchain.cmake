# Compiles for browsers. Calls clang directly with emscripten's flags, because em++ takes an additional second for each
# file. em++ is only used for linking.
set(CMAKE_SYSTEM_NAME Generic)
set(CMAKE_TRY_COMPILE_TARGET_TYPE STATIC_LIBRARY)
set(EMSCRIPTEN ON)
set(ENV{NODE_PATH} /usr/share/nodejs)  # emscripten needs Debian's modules, even if another version of node is installed
set(ENV{PKG_CONFIG_LIBDIR} ${CMAKE_CURRENT_LIST_DIR}/../build/web-libraries/lib/pkgconfig)

execute_process(COMMAND em-config LLVM_ROOT OUTPUT_VARIABLE bin OUTPUT_STRIP_TRAILING_WHITESPACE COMMAND_ERROR_IS_FATAL ANY)
execute_process(COMMAND em-config CLANG_ADD_VERSION OUTPUT_VARIABLE number OUTPUT_STRIP_TRAILING_WHITESPACE)
execute_process(COMMAND em++ -fwasm-exceptions --cflags OUTPUT_VARIABLE flags OUTPUT_STRIP_TRAILING_WHITESPACE COMMAND_ERROR_IS_FATAL ANY)
# Removes the path to emscripten's SDL, because the page uses its own build of SDL.
string(REPLACE "-Xclang -iwithsysroot/include/SDL" "" flags "${flags}")
set(CMAKE_CXX_COMPILER ${bin}/clang++-${number})
set(CMAKE_AR emar)
set(CMAKE_RANLIB emranlib)
set(CMAKE_CXX_FLAGS_INIT "${flags} -msimd128 -Os -DNDEBUG")
set(CMAKE_CXX_LINK_EXECUTABLE "env NODE_PATH=/usr/share/nodejs em++ <LINK_FLAGS> <OBJECTS> -o <TARGET> <LINK_LIBRARIES>")
