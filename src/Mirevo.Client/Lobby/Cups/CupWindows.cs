namespace Mirevo.Client.Lobby;

/// <summary>News of cups can mean that there is a hint to show.</summary>
sealed class CupWindows : WindowOpener<CupWindows>
{
    public override void Initialize() =>
        When(TournamentMgr.Instance.OnTournamentStatusChange, static () => PopupManager.Instance.OpenPopup());
}
