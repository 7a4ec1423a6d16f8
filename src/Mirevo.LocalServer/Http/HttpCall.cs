namespace Mirevo.LocalServer.Http;

/// <param name="Target">Path and query as they were sent.</param>
sealed record HttpCall(string Method, string Target, byte[] Body)
{
    public string Path => Uri.UnescapeDataString(Target.Split('?')[0]).TrimStart('/');

    /// <summary>Of the query, without escapes.</summary>
    public IEnumerable<KeyValuePair<string, string>> Parameters =>
        from part in Target.Split('?', 2).ElementAtOrDefault(1)?.Split('&', StringSplitOptions.RemoveEmptyEntries) ?? []
        let pair = part.Split('=', 2)
        select KeyValuePair.Create(Uri.UnescapeDataString(pair[0]), Uri.UnescapeDataString(pair.ElementAtOrDefault(1) ?? ""));
}
