namespace Mirevo.Client.Battle;

/// <summary>What happens to the players of a match, as lines that fly over the table.</summary>
static class BattleNews
{
    /// <summary>Of the local player's name.</summary>
    public const string OwnColor = "5EB026";

    /// <summary>Tags in a player's name are shown as letters.</summary>
    public static string NameOf(ChessPlayerBridge player) => NameOf(player.Data);

    /// <inheritdoc cref="NameOf(ChessPlayerBridge)"/>
    public static string NameOf(Battle2PlayerData player) => Util.Verbatim(player.UserName);

    /// <param name="contents">Texts, which may have tags, and sprites.</param>
    public static void Tell(params object?[] contents)
    {
        if (UIBarragePanel.HasInstance)
            UIBarragePanel.Instance.SendSystemText(contents);
    }
}
