namespace Mirevo.LocalServer.Maps;

/// <summary>A text in the languages of the game.</summary>
sealed record MapText(string En, string Zh)
{
    /// <param name="language">Its short name, such as "zh-Hans".</param>
    public string In(string language) => language.StartsWith("zh", StringComparison.Ordinal) ? Zh : En;

    public bool Has(string word) =>
        En.Contains(word, StringComparison.OrdinalIgnoreCase) || Zh.Contains(word, StringComparison.OrdinalIgnoreCase);
}
