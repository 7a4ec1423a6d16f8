namespace Mirevo.Client.Lobby;

/// <summary>The matches of all players, and the player's part in them.</summary>
[ResourceConfig(resKey)]
public class UIShareActivity : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Share/UIShareActivity";

    public Text All, count;

    public override uint param => AttachTab.UIShareActivity;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    public override void InitUI(object? arg = null)
    {
        var matches = SelfPlayerInfo.WeMatchInfo;
        All.Content = $"{matches.GlobalServerRound:#,0}";
        count.Content = Localization.GetText("Share_GlobalServerRound", matches.PersonalRound, matches.OverPercent);
    }
}
