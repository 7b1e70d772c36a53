#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

/// The encodings of saved lines. What is read back is outside input: anything malformed gives nothing.
namespace codecs
{
std::string ToUtf16(std::string_view utf8); // little-endian bytes without a byte-order mark
std::optional<std::string> FromUtf16(std::string_view bytes);

std::string ToBase64(std::string_view bytes);
std::optional<std::string> FromBase64(std::string_view text);

std::string Gzip(std::string_view bytes);
/// At most limit bytes come out of it.
std::optional<std::string> Gunzip(std::string_view bytes, size_t limit = 256u << 20);

using DesKey = std::array<uint8_t, 8>;
/// DES in CBC mode with PKCS7 padding; the key is the initialisation vector too.
std::string Encipher(std::string_view bytes, const DesKey& key);
std::optional<std::string> Decipher(std::string_view bytes, const DesKey& key);
}
