#include "online/compress_string.h"

#include "online/base64.h"

#include <algorithm>
#include <cstdint>
#include <zlib.h>

static constexpr int gzipWindow = 15 + 16;
static constexpr std::uint32_t largestText = 4 << 20; // a game has some 150 KB, the fullest one less than 2 MB

std::string Compress(std::string_view text)
{
    z_stream stream{};
    deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, gzipWindow, 8, Z_DEFAULT_STRATEGY);
    std::string packed(4 + deflateBound(&stream, text.size()), '\0');
    for (std::size_t i = 0; i < 4; ++i)
        packed[i] = static_cast<char>(text.size() >> (8 * i) & 0xff);
    stream.next_in = reinterpret_cast<Bytef *>(const_cast<char *>(text.data()));
    stream.avail_in = static_cast<uInt>(text.size());
    stream.next_out = reinterpret_cast<Bytef *>(packed.data() + 4);
    stream.avail_out = static_cast<uInt>(packed.size() - 4);
    deflate(&stream, Z_FINISH);
    packed.resize(4 + stream.total_out);
    deflateEnd(&stream);
    return toBase64(packed);
}

std::optional<std::string> Decompress(std::string_view compressedText)
{
    const auto packed = fromBase64(compressedText);
    if (!packed || packed->size() < 4)
        return std::nullopt;
    std::uint32_t length = 0;
    for (std::size_t i = 0; i < 4; ++i)
        length |= static_cast<std::uint32_t>(static_cast<unsigned char>((*packed)[i])) << (8 * i);
    if (length > largestText)
        return std::nullopt;

    z_stream stream{};
    stream.next_in = reinterpret_cast<Bytef *>(const_cast<char *>(packed->data() + 4));
    stream.avail_in = static_cast<uInt>(packed->size() - 4);
    if (inflateInit2(&stream, gzipWindow) != Z_OK)
        return std::nullopt;
    // One byte of room beyond the text lets an empty one reach the end of its stream.
    std::string room(length + 1, '\0');
    stream.next_out = reinterpret_cast<Bytef *>(room.data());
    stream.avail_out = static_cast<uInt>(room.size());
    const int result = inflate(&stream, Z_FINISH);
    inflateEnd(&stream);
    // A stream with more text than announced is cut, one with less leaves zeros behind.
    if (result != Z_STREAM_END && !(result == Z_BUF_ERROR && stream.avail_out == 0))
        return std::nullopt;
    room.resize(length);
    return room;
}

std::optional<std::string> unpackGame(std::string_view packed)
{
    auto text = Decompress(packed);
    if (text) {
        std::ranges::replace(*text, '+', '-');
        std::ranges::replace(*text, '/', '_');
    }
    return text;
}
