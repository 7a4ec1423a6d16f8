using System.Security.Cryptography;
using System.Text;

namespace Mirevo.LocalServer.Maps;

/// <summary>Shows that a request comes from a client of this run.</summary>
static class MapSignature
{
    const string Name = "sign";

    public static bool IsValid(IReadOnlyDictionary<string, string> request, string key)
    {
        var plain = string.Join('&',
            request.Where(pair => pair.Key != Name).OrderBy(pair => pair.Key, StringComparer.Ordinal)
                .Select(pair => $"{pair.Key}={pair.Value}"));
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Of(plain, key)),
            Encoding.UTF8.GetBytes(request.GetValueOrDefault(Name) ?? ""));
    }

    static string Of(string plain, string key)
    {
        var text = Convert.ToBase64String(Encoding.UTF8.GetBytes(plain));
        var code = Convert.ToHexStringLower(HMACSHA1.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(text)));
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(code)));
    }
}
