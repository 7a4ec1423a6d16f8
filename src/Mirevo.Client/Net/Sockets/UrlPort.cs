using System.Globalization;

namespace Mirevo.Client.Net;

/// <summary>A server address. Written as host, colon, port; the last colon counts, so an IPv6 address needs no brackets.</summary>
public readonly record struct UrlPort(string Url, int Port)
{
    public static readonly UrlPort Empty = new("", 0);

    /// <summary>Text without a colon is no address; a port that is no number becomes 0.</summary>
    public UrlPort(string text) : this("", 0)
    {
        var colon = text.LastIndexOf(':');
        if (colon <= 0)
            return;
        Url = text[..colon];
        Port = int.TryParse(text.AsSpan(colon + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var port) ? port : 0;
    }

    public bool IsValid => !string.IsNullOrEmpty(Url) && Port != 0;

    public string IpV6Address => NetworkUtil.GetIpV6(Url);

    public static implicit operator UrlPort(string text) => new(text);

    public override string ToString() => $"{Url}:{Port}";
}
