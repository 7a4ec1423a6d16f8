namespace Mirevo.Client.Lobby;

/// <summary>Gives the player what a match was worth, and shows how it ended.</summary>
public class ResultWindows : Singleton<ResultWindows>, IPlayerData
{
    public override void Initialize()
    {
        When(PvpStatusManager.Instance.Played, MatchGains.Apply);
        When(PvpStatusManager.Instance.Ended,
            static () => UIHallCombatSettlement.ShowUI(SelfPlayerInfo.PlayerInfo, PvpStatusManager.Instance.pvpCombatSettlement));
    }
}
