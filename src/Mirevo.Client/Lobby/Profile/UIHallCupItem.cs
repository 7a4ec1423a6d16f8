namespace Mirevo.Client.Lobby;

/// <summary>A rank tier with the points it needs.</summary>
public class UIHallCupItem : UILink
{
    [Authored] Image _icon;
    [Authored] Text _name, _score;

    public void InitUI(CupData cup)
    {
        _icon.SetSpriteDynamic(cup.Icon);
        _name.Content = Localization.GetCfgText(cup.Name);
        _score.Content = Localization.GetText("MainPlayer_TierFrom", cup.Score);
    }
}
