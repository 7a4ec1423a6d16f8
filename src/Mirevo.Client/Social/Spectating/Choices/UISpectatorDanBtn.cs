namespace Mirevo.Client.Social;

/// <summary>A rank and those above it.</summary>
public class UISpectatorDanBtn : SpectatorChoice
{
    /// <summary>The highest rank with a name of its own.</summary>
    const string King = "4";

    protected override string TextOf(string value)
    {
        var name = Localization.GetText("CupType_" + value);
        return value == King ? Localization.GetText("CupType_AERO", name) : name;
    }
}
