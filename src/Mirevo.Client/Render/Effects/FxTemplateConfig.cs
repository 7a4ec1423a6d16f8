using System.Globalization;

namespace Mirevo.Client.Render;

/// <summary>What an effect tells the code that plays it.</summary>
public class FxTemplateConfig : Component
{
    public Dictionary<string, string> Params = [];

    /// <summary>0 or null for a name that it doesn't have.</summary>
    public T? GetParamValue<T>(string key)
        => Params.TryGetValue(key, out var text) ? (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture) : default;
}
