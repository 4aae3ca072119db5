/*
 * Hands over the fetched bytes as they are, without decoding them.
 */
#include "ui/resources/vu_byte_loader.h"

#include "runtime/system/loader.h"

Value VuByteLoader::getData() { return urlLoader_->data(); }
