using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Config;

/// <summary>Provides texts that replace packaged ones.</summary>
public interface ILocalizationExt
{
    /// <param name="language">File name of the language.</param>
    bool GetText(string language, string key, [NotNullWhen(true)] out string? text);
}
