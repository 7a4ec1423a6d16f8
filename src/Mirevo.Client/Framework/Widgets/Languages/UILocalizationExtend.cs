namespace Mirevo.Client.Framework;

/// <summary>Binds texts to keys out of code.</summary>
public static class UILocalizationExtend
{
    /// <summary>A text that is bound for the first time shows it before it is next drawn.</summary>
    public static void SetLocalizationText(this TextGraphic? text, string key, params object?[]? pms)
    {
        if (text == null)
            return;
        var binder = text.Node.GetOrAdd<UILocalization>();
        binder.SetKeyV1(key);
        binder.SetParamsV1(pms);
    }
}
