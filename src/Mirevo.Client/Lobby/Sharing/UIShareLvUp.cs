namespace Mirevo.Client.Lobby;

/// <summary>A new tier.</summary>
[ResourceConfig(resKey)]
public class UIShareLvUp : ShareRecord
{
    public const string resKey = "UI/Templates/Hall/Share/UIShareLvUp";

    public override uint param => AttachTab.UIShareLvUp;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    /// <param name="arg">The <see cref="CSNtfPvpStatus"/> of the match that brought it.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is CSNtfPvpStatus match)
            Show(match.Mode == PVPMODE.TeamBattleRank ? SelfPlayerInfo.PlayerInfo.TMMR : SelfPlayerInfo.PlayerInfo.MMR,
                Localization.GetText($"Mode_Type_{(int)match.Mode}"));
    }
}
