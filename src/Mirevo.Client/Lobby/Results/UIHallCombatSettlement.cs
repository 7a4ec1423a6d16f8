namespace Mirevo.Client.Lobby;

/// <summary>The result of a match.</summary>
[Pending]
public class UIHallCombatSettlement : PendingMenu<UIHallCombatSettlement>
{
    /// <summary>Nothing opens without a result.</summary>
    public static void ShowUI(PlayerInfo player, PvpCombatSettlement? settlement) { }
}
