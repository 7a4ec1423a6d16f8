namespace Mirevo.Client.UI;

/// <summary>Binds texts to keys from code.</summary>
public static class UILocalizationExtend
{
    /// <summary>Binds a text to a key. The text is updated before the next frame is drawn.</summary>
    public static void SetLocalizationText(this TextGraphic? text, string key, params object?[]? pms)
    {
        if (text == null)
            return;
        var binder = text.Node.GetOrAdd<UILocalization>();
        binder.SetKeyV1(key);
        binder.SetParamsV1(pms);
    }
}
