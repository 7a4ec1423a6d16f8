namespace Mirevo.Client.Framework;

/// <summary>Puts a text into the middle of its place when the player reads Arabic: neither side is wrong then.</summary>
public class ArabicTextAlign : Component
{
    protected override void HookStart()
    {
        if (Localization.CurrentLanguageType == LanguageType.Arabic && Get<TextGraphic>() is { } text)
            text.Align = Align.Center;
    }
}
