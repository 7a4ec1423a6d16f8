namespace Mirevo.Client.Lobby;

/// <summary>Tells in the lobby of a match that can be played, and of a cup that is over for the player.</summary>
sealed class CupWindows : Singleton<CupWindows>, IPlayerData
{
    public override void Initialize() => When(TournamentMgr.Instance.OnTournamentStatusChange, static () =>
    {
        if (TournamentMgr.Instance.GetOneGameRemindInfo() != null || CupFarewell.FindDue() != null)
            PopupManager.Instance.OpenPopup();
    });
}
