#include "ui/resources/vu_byte_loader.h"

#include "runtime/loader.h"

Value VuByteLoader::getData() { return urlLoader_->data(); }
