namespace Mirevo.Client.Lobby;

/// <summary>What ends the search for a match from outside.</summary>
sealed class MatchEnds : Singleton<MatchEnds>, IPlayerData
{
    public override void Initialize()
    {
        When(HallConnector.Instance.Network.StateChangeCallback, OnLinkChange);
        When(HallConnector.IdentityAsked, Withdraw);
    }

    static void OnLinkChange(NetworkState old, NetworkState state)
    {
        if (state != NetworkState.Disconnected)
            return;
        if (CMatch.ExpectSec > 0)
            UIPopupTips.ShowLocalized("Match_2");
        CMatch.StopMatch();
    }

    static void Withdraw()
    {
        CMatch.ReqCancelMatch();
        if (TeamManager.Instance.HasTeam)
            TeamManager.Instance.ReqLeaveTeam();
    }
}
