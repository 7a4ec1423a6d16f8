namespace Mirevo.Client.UI;

/// <summary>Centres a text in Arabic, which suits both reading directions.</summary>
public class ArabicTextAlign : Component
{
    protected override void HookStart()
    {
        if (Localization.CurrentLanguageType == LanguageType.Arabic && Get<TextGraphic>() is { } text)
            text.Align = Align.Center;
    }
}
