namespace Mirevo.Client.Social;

/// <summary>A mode of the game.</summary>
public class UISpectatorModeBtn : SpectatorChoice
{
    protected override string TextOf(string value) => Localization.GetText("Mode_Type_" + value);
}
