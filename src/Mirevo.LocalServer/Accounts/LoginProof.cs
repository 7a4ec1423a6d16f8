using System.Security.Cryptography;
using System.Text;

namespace Mirevo.LocalServer.Accounts;

/// <summary>What the host says about whoever logs in.</summary>
sealed class LoginProof(ServerOptions options)
{
    const int LongestName = 64;

    /// <param name="forced">Testers name an account in place of the one that the host knows.</param>
    /// <returns>The name that leads to an account; null for a client that this server doesn't trust.</returns>
    public string? NameIn(IDictionary<string, string> proof, string forced = "")
    {
        var name = forced != "" ? forced : ValueOf(proof, "openid");
        return IsOurs(ValueOf(proof, "local_token")) && IsName(name) ? name : null;
    }

    static string ValueOf(IDictionary<string, string> proof, string key) => proof.TryGetValue(key, out var value) ? value : "";

    bool IsOurs(string token) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(token), Encoding.UTF8.GetBytes(options.RunToken));

    /// <summary>It becomes part of a file name.</summary>
    static bool IsName(string name) =>
        name.Length is > 0 and <= LongestName && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
}
