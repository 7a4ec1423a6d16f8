namespace Mirevo.Client.Lobby;

static class PlayerStates
{
    extension(PlayerInfo player)
    {
        /// <summary>What a player does just now, in words.</summary>
        /// <param name="bOnlyShow">Shows players who hide as offline.</param>
        public string GetStateDes(bool bOnlyShow) => (bOnlyShow ? player.ShowStatus : player.RealStatus) switch
        {
            PLAYERSTATUS.Offline => Localization.GetText("Social_PlayerStatus_Offline"),
            PLAYERSTATUS.Pvp or PLAYERSTATUS.PvpOffline => PlayedMap(player) is { Length: > 0 } map
                ? $"<color=#ffa248>{map}</color>"
                : Localization.GetText("Social_PlayerStatus_Playing"),
            PLAYERSTATUS.Observe or PLAYERSTATUS.ObserveOffline => Localization.GetText("Social_PlayerStatus_Spectators"),
            _ => Localization.GetText("Social_PlayerStatus_Online"),
        };
    }

    /// <summary>Name of the player-made map being played; null for other matches.</summary>
    static string? PlayedMap(PlayerInfo player) => player.playerStatusInfo is { MapPlaying: not 0 and var map }
        ? WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById((int)map, true)?.Name
        : null;
}
