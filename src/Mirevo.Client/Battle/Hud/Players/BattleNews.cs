namespace Mirevo.Client.Battle;

/// <summary>What happens to the players of a match, as lines that fly over the table.</summary>
static class BattleNews
{
    const int Best = 3;

    /// <summary>Invisible. After it, nothing is a tag.</summary>
    const char Joiner = '\u200B';

    /// <summary>Tags in a player's name are shown as letters.</summary>
    public static string NameOf(ChessPlayerBridge player) => NameOf(player.Data);

    /// <inheritdoc cref="NameOf(ChessPlayerBridge)"/>
    public static string NameOf(Battle2PlayerData player) => player.UserName.Replace("<", "<" + Joiner);

    /// <param name="contents">Texts, which may have tags, and sprites.</param>
    public static void Tell(params object?[] contents)
    {
        if (UIBarragePanel.HasInstance)
            UIBarragePanel.Instance.SendSystemText(contents);
    }

    public static void TellStarUp(ChessPlayerBridge player, ChessCardRes card)
    {
        if (!UIBarragePanel.HasInstance || !UIBattleInfoPanel.HasInstance)
            return;
        var (panel, isBest) = (UIBattleInfoPanel.Instance, card.CardLvl >= Best);
        var size = isBest ? 28 : 24;
        var stars = new Sprite?[card.CardLvl];
        Array.Fill(stars, isBest ? panel.Sprite_Barrage_Star : panel.Sprite_Barrage_StarWhite);
        Tell(
            Dress(NameOf(player), size, player == BattleLogicHelper.HostPlayer ? "5EB026" : "FFFFFF"),
            panel.Sprite_Barrage_Dir,
            Dress(card.LocalizedName, size, isBest ? "E0B977" : "FFFFFF"),
            stars);
    }

    static string Dress(string text, int size, string color) => $"<color=#{color}><size={size}>{text}</size></color>";
}
