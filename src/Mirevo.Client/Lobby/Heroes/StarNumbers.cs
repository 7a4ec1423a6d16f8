using System.Text.RegularExpressions;

namespace Mirevo.Client.Lobby;

/// <summary>Texts of skills list a number for each star, such as "207/331/538".</summary>
public static partial class StarNumbers
{
    const string Lit = "<color=#FFC94A>", Dim = "<color=#9FBFC9>", End = "</color>";

    /// <summary>Highlights the numbers of a star.</summary>
    /// <param name="star">From 1.</param>
    public static string Mark(string text, int star) => Lists().Replace(text, list =>
        string.Join('/', list.Value.Split('/').Select((number, i) => (i == star - 1 ? Lit : Dim) + number + End)));

    [GeneratedRegex(@"\d[\d.]*%?(/\d[\d.]*%?)+")]
    private static partial Regex Lists();
}
