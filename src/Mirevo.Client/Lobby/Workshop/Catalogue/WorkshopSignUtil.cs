using System.Security.Cryptography;
using System.Text;

namespace Mirevo.Client.Lobby;

/// <summary>Shows the catalogue that a request comes from the game.</summary>
public static class WorkshopSignUtil
{
    /// <summary>Letters and digits that nobody can guess.</summary>
    public static string GenerateCheckCode(int length) => RandomNumberGenerator.GetString("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789", length);

    public static string GetPlatformSign(string value, string key) =>
        Utility.GetMd5(HMACSHA1Text(EncodeBase64(value), key)).ToLowerInvariant();

    public static string EncodeBase64(string value) => Convert.ToBase64String(Encoding.UTF8.GetBytes(value));

    public static string HMACSHA1Text(string value, string key) =>
        Convert.ToHexStringLower(HMACSHA1.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(value)));
}
