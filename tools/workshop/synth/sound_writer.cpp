/*
 * Encodes interleaved samples as an Ogg Vorbis stream in memory. Blocks of samples go through the
 * Vorbis encoder, which yields packets; the Ogg stream collects these into pages, and the pages
 * are appended to the result.
 */
#include "workshop/synth/sound_writer.h"

#include <vorbis/vorbisenc.h>

#include <stdexcept>

std::string encodeOgg(const std::vector<float>& samples, int rate, int channels, double quality) {
  vorbis_info info;
  vorbis_info_init(&info);
  if (vorbis_encode_init_vbr(&info, channels, rate, float(quality)) != 0)
    throw std::runtime_error("Ogg Vorbis has no such rate or quality");
  vorbis_comment comment;
  vorbis_comment_init(&comment);
  vorbis_dsp_state state;
  vorbis_block block;
  vorbis_analysis_init(&state, &info);
  vorbis_block_init(&state, &block);
  ogg_stream_state stream;
  // One stream needs no unique serial number, and a constant one keeps the output reproducible.
  ogg_stream_init(&stream, 1);

  std::string bytes;
  ogg_page page;
  // `next` is ogg_stream_pageout, which yields only pages that are due, or ogg_stream_flush, which
  // also forces out a partly filled one.
  auto take = [&](auto next) {
    while (next(&stream, &page) != 0) {
      bytes.append(reinterpret_cast<char*>(page.header), size_t(page.header_len));
      bytes.append(reinterpret_cast<char*>(page.body), size_t(page.body_len));
    }
  };
  ogg_packet packet, comments, books;
  vorbis_analysis_headerout(&state, &comment, &packet, &comments, &books);
  for (auto one : {&packet, &comments, &books}) ogg_stream_packetin(&stream, one);
  // Vorbis requires audio to begin on a new page after the headers.
  take(ogg_stream_flush);

  size_t at = 0, all = samples.size() / size_t(channels);
  for (bool more = true; more;) {
    int count = int(std::min<size_t>(4096, all - at));
    more = count > 0;
    if (more) {
      float** sides = vorbis_analysis_buffer(&state, count);
      // Separates the channels: for stereo, frame 5 is read from samples 10 and 11.
      for (int i = 0; i < count; ++i, ++at)
        for (int side = 0; side < channels; ++side) sides[side][i] = samples[at * size_t(channels) + size_t(side)];
    }
    vorbis_analysis_wrote(&state, count);  // a count of 0 ends the stream
    while (vorbis_analysis_blockout(&state, &block) == 1) {
      vorbis_analysis(&block, nullptr);
      vorbis_bitrate_addblock(&block);
      while (vorbis_bitrate_flushpacket(&state, &packet)) ogg_stream_packetin(&stream, &packet);
    }
    take(ogg_stream_pageout);
  }
  take(ogg_stream_flush);

  // The block and state are cleared before the info that they refer to.
  ogg_stream_clear(&stream);
  vorbis_block_clear(&block);
  vorbis_dsp_clear(&state);
  vorbis_comment_clear(&comment);
  vorbis_info_clear(&info);
  return bytes;
}
