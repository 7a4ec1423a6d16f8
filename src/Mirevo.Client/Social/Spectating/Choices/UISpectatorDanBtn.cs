namespace Mirevo.Client.Social;

/// <summary>Filters by a minimum rank.</summary>
public class UISpectatorDanBtn : SpectatorChoice
{
    /// <summary>The highest rank that has its own name.</summary>
    const string King = "4";

    protected override string TextOf(string value)
    {
        var name = Localization.GetText("CupType_" + value);
        return value == King ? Localization.GetText("CupType_AERO", name) : name;
    }
}
