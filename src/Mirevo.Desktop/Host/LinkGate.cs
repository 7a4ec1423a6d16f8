using System.Web;

namespace Mirevo.Desktop;

/// <summary>
/// Decides which addresses can be opened. They come from notices, chat, tables and the server, so none of them is trusted.
/// </summary>
static class LinkGate
{
    const int LongestAddress = 2000;

    /// <summary>Parameters whose names end like this are removed, to keep them out of the browser's history.</summary>
    static readonly string[] _secretNames = ["token", "key", "secret", "ticket", "openid"];

    /// <returns>The address to open; null if it isn't allowed.</returns>
    public static Uri? Check(string address) =>
        address.Length <= LongestAddress && Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && address.StartsWith(uri.Scheme + ":", StringComparison.OrdinalIgnoreCase) // a plain path would be parsed as a file address
        && uri.Scheme is "http" or "https" or "mailto" && (uri.Scheme == "mailto" || uri.UserInfo == "")
            ? WithoutSecrets(uri)
            : null;

    /// <param name="site">Includes other hosts of the same domain.</param>
    public static bool IsOn(Uri uri, string site) =>
        uri.Host.Equals(site, StringComparison.OrdinalIgnoreCase) || uri.Host.EndsWith("." + site, StringComparison.OrdinalIgnoreCase);

    static Uri WithoutSecrets(Uri uri)
    {
        if (uri.Query == "" || uri.Scheme == "mailto")
            return uri;
        var values = HttpUtility.ParseQueryString(uri.Query);
        var secrets = values.AllKeys.Where(name => name != null && IsSecret(name)).ToList();
        if (secrets.Count == 0)
            return uri;
        secrets.ForEach(values.Remove);
        return new UriBuilder(uri) { Query = values.ToString() }.Uri;
    }

    static bool IsSecret(string name) =>
        name == "sig" || _secretNames.Any(ending => name.EndsWith(ending, StringComparison.OrdinalIgnoreCase));
}
