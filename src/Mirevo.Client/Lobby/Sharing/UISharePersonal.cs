namespace Mirevo.Client.Lobby;

/// <summary>How far the player has got.</summary>
[ResourceConfig(resKey)]
public class UISharePersonal : ShareRecord
{
    public const string resKey = "UI/Templates/Hall/Share/UISharePersonal";

    public override uint param => AttachTab.UISharePersonal;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    public override void InitUI(object? arg = null)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        Show(Math.Max(player.MMR, player.TMMR), Localization.GetText(player.TMMR > player.MMR ? "Mode_Type_6" : "Mode_Type_1"));
    }
}
