/*
 * Converts whole strings between UTF-8 and UTF-16, and to and from Base64, gzip and DES. Each
 * direction has its inverse, and no state is kept between calls. The ways back check their input
 * and give an empty optional when it doesn't fit, so callers have to test the result.
 */
#include "engine/Codecs.h"

#include "engine/Utf8.h"

#include <algorithm>
#include <cstring>
#include <new>

#include <nettle/base64.h>
#include <nettle/cbc.h>
#include <nettle/des.h>
#include <zlib.h>

namespace
{
const uint8_t* Bytes(std::string_view text)
{
    return reinterpret_cast<const uint8_t*>(text.data());
}

uint8_t* Bytes(std::string& text)
{
    return reinterpret_cast<uint8_t*>(text.data());
}

// The first byte tells the length and the others carry six bits each: 20AC (hex) becomes E2 82 AC.
// The caller must rule out surrogates, which aren't checked here.
void AppendUtf8(std::string& text, char32_t character)
{
    auto tail = [&](int shift) { text += static_cast<char>(0x80 | (character >> shift & 0x3F)); };
    if (character < 0x80)
        text += static_cast<char>(character);
    else if (character < 0x800)
    {
        text += static_cast<char>(0xC0 | character >> 6);
        tail(0);
    }
    else if (character < 0x10000)
    {
        text += static_cast<char>(0xE0 | character >> 12);
        tail(6);
        tail(0);
    }
    else
    {
        text += static_cast<char>(0xF0 | character >> 18);
        tail(12);
        tail(6);
        tail(0);
    }
}

constexpr int GZIP_WINDOW = 15 + 16; // the largest window, with a gzip header
}

std::string codecs::ToUtf16(std::string_view utf8)
{
    std::string bytes(utf8.size() * 2, '\0'); // no byte makes more than one unit
    char* end = bytes.data();
    auto put = [&](char32_t unit) {
        *end++ = static_cast<char>(unit & 0xFF);
        *end++ = static_cast<char>(unit >> 8);
    };
    while (!utf8.empty())
    {
        if (const uint8_t first = Bytes(utf8)[0]; first < 0x80) // nearly all of a saved game
        {
            put(first);
            utf8.remove_prefix(1);
            continue;
        }
        // The loop relies on this call to shorten the text by what it read.
        const char32_t character = TakeCharacter(utf8);
        if (character < 0x10000)
            put(character);
        else
        {
            // Beyond FFFF a character needs two units, with ten bits in each: 1F600 (hex) becomes
            // D83D DE00. The low ten bits are the same with or without the subtraction.
            put(0xD800 + ((character - 0x10000) >> 10));
            put(0xDC00 + (character & 0x3FF));
        }
    }
    bytes.resize(end - bytes.data());
    return bytes;
}

std::optional<std::string> codecs::FromUtf16(std::string_view bytes)
{
    if (bytes.size() % 2 != 0)
        return {};
    auto unit = [&](size_t i) { return static_cast<char32_t>(Bytes(bytes)[i] | Bytes(bytes)[i + 1] << 8); };
    std::string text;
    text.reserve(bytes.size() / 2);
    for (size_t i = 0; i < bytes.size(); i += 2)
    {
        char32_t character = unit(i);
        if (character >= 0xD800 && character < 0xE000)
        {
            // Moves on to the second half of the pair. A low half that comes first, a high half at
            // the end and a high half without a low one after it are all refused; the bound is
            // tested before the unit is read.
            i += 2;
            if (character >= 0xDC00 || i >= bytes.size() || unit(i) < 0xDC00 || unit(i) >= 0xE000)
                return {};
            character = 0x10000 + ((character - 0xD800) << 10) + (unit(i) - 0xDC00);
        }
        AppendUtf8(text, character);
    }
    return text;
}

std::string codecs::ToBase64(std::string_view bytes)
{
    std::string text(BASE64_ENCODE_RAW_LENGTH(bytes.size()), '\0');
    base64_encode_raw(text.data(), bytes.size(), Bytes(bytes));
    return text;
}

std::optional<std::string> codecs::FromBase64(std::string_view text)
{
    base64_decode_ctx context;
    base64_decode_init(&context);
    // The size is an upper bound. Decoding sets length to the true count, and the final call fails
    // if the text breaks off within a group.
    std::string bytes(BASE64_DECODE_LENGTH(text.size()), '\0');
    size_t length = bytes.size();
    if (!base64_decode_update(&context, &length, Bytes(bytes), text.size(), text.data()) ||
        !base64_decode_final(&context))
        return {};
    bytes.resize(length);
    return bytes;
}

std::string codecs::Gzip(std::string_view bytes)
{
    z_stream stream{};
    // The fastest level: the game saves while it plays, and a quarter more on disk is nothing.
    if (deflateInit2(&stream, Z_BEST_SPEED, Z_DEFLATED, GZIP_WINDOW, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        throw std::bad_alloc();
    std::string packed;
    stream.next_in = const_cast<Bytef*>(Bytes(bytes));
    stream.avail_in = static_cast<uInt>(bytes.size());
    // All input is offered at once with Z_FINISH, so Z_OK means that the piece was full and more
    // output waits; Z_STREAM_END ends the loop.
    for (int result = Z_OK; result == Z_OK;)
    {
        char piece[16384];
        stream.next_out = reinterpret_cast<Bytef*>(piece);
        stream.avail_out = sizeof piece;
        result = deflate(&stream, Z_FINISH);
        packed.append(piece, sizeof piece - stream.avail_out);
    }
    deflateEnd(&stream);
    return packed;
}

std::optional<std::string> codecs::Gunzip(std::string_view bytes, size_t limit)
{
    z_stream stream{};
    if (inflateInit2(&stream, GZIP_WINDOW) != Z_OK)
        return {};
    stream.next_in = const_cast<Bytef*>(Bytes(bytes));
    stream.avail_in = static_cast<uInt>(bytes.size());
    std::string text;
    int result = Z_OK;
    // The text can pass the limit by at most one piece before the loop stops, and is then refused.
    // This keeps a small input from filling the memory.
    while (result == Z_OK && text.size() <= limit)
    {
        char piece[65536];
        stream.next_out = reinterpret_cast<Bytef*>(piece);
        stream.avail_out = sizeof piece;
        result = inflate(&stream, Z_NO_FLUSH);
        text.append(piece, sizeof piece - stream.avail_out);
    }
    // Input that is cut short never reaches the end of the stream, and bytes left over after it
    // are refused as well.
    const bool whole = result == Z_STREAM_END && stream.avail_in == 0 && text.size() <= limit;
    inflateEnd(&stream);
    return whole ? std::optional(std::move(text)) : std::nullopt;
}

std::string codecs::Encipher(std::string_view bytes, const DesKey& key)
{
    // Between 1 and 8 bytes are added, each holding their count: 13 bytes get three 3s, and 16
    // bytes get eight 8s. A full block is added even when the length fits already, so that
    // Decipher can count on finding padding.
    const size_t padding = DES_BLOCK_SIZE - bytes.size() % DES_BLOCK_SIZE;
    std::string text(bytes);
    text.append(padding, static_cast<char>(padding));

    struct CBC_CTX(des_ctx, DES_BLOCK_SIZE) context;
    des_set_key(&context.ctx, key.data());
    CBC_SET_IV(&context, key.data());
    CBC_ENCRYPT(&context, des_encrypt, text.size(), Bytes(text), Bytes(text));
    return text;
}

std::optional<std::string> codecs::Decipher(std::string_view bytes, const DesKey& key)
{
    // Encipher never gives less than one block, and the last byte read below needs one.
    if (bytes.empty() || bytes.size() % DES_BLOCK_SIZE != 0)
        return {};
    struct CBC_CTX(des_ctx, DES_BLOCK_SIZE) context;
    des_set_key(&context.ctx, key.data());
    CBC_SET_IV(&context, key.data());
    std::string text(bytes.size(), '\0');
    CBC_DECRYPT(&context, des_decrypt, text.size(), Bytes(text), Bytes(bytes));

    const size_t padding = static_cast<uint8_t>(text.back());
    // The range is tested first, so that the search for equal bytes can't begin before the text. A
    // wrong key mostly shows up here, but by chance the padding may still fit.
    if (padding < 1 || padding > DES_BLOCK_SIZE ||
        !std::all_of(text.end() - padding, text.end(), [&](uint8_t byte) { return byte == padding; }))
        return {};
    text.resize(text.size() - padding);
    return text;
}
