using Mirevo.BattleCore;

namespace Mirevo.Desktop;

/// <summary>One fight, again and again, to tune figures, effects and sounds.</summary>
static class FightShow
{
    const string Name = "fight";

    static readonly (string Hero, int X, int Y)[] _own =
        [("h010_c2", 0, 3), ("h017_c2", 2, 3), ("h001_c3", 4, 3), ("h002", 6, 3), ("h030", 1, 1), ("h036_c2", 3, 0),
            ("h013", 5, 1), ("h041", 7, 0)];
    static readonly (string Hero, int X, int Y)[] _others =
        [("h052", 0, 3), ("h024", 2, 2), ("h043_c2", 3, 3), ("h006_c2", 5, 3), ("h057_c3", 4, 1), ("h033", 6, 0),
            ("h021_c2", 1, 0), ("h019", 7, 2)];

    /// <param name="name">
    /// "fight", "fight:h004" or "fight:h004+h010_c2/h003" with the heroes of both sides. "fight:h006s1/h006" shows a skin beside the hero's
    /// own looks.
    /// </param>
    /// <returns>False if it is something else.</returns>
    public static bool Build(string name)
    {
        var parts = name.Split(':', 2);
        if (parts[0] != Name)
            return false;
        var sides = parts.Length > 1 ? parts[1].Split('/') : [];
        var match = MatchShow.Prepare();
        foreach (var (player, names) in sides.Index())
            match.PlayerList[player].Skins.AddChessSkinId(names.Split('+').Select(SkinOf).OfType<uint>());
        BattleWorld.Create(true, match, true);

        new Node("keys").Add<FightKeys>();
        new Node("fight").Add<FightLoop>().Begin(Line(0, sides.ElementAtOrDefault(0), _own), Line(1, sides.ElementAtOrDefault(1), _others));
        return true;
    }

    static FightSide Line(int player, string? names, (string Hero, int X, int Y)[] usual)
    {
        var heroes = names?.Split('+').Select((hero, i) => (Hero: hero, X: 4 + (i % 2 == 0 ? i / 2 : -i / 2 - 1), Y: 3)) ?? usual;
        return new(player,
            [.. heroes.Select((piece, i) => new LineupPiece(IdOf(piece.Hero), player * 100 + i + 1, piece.X, piece.Y, []))], []);
    }

    /// <summary>"h006s2" wears the goods whose figure has this name.</summary>
    static uint? SkinOf(string name) => name.Split('_')[0].Split('s') is [var hero, var skin]
        ? CfgDataMgr.Instance.GetItemBaseDatasByType(ITEMTYPE.ChessSkin)?.Find(row => row.Model == $"{hero}{skin.PadLeft(2, '0')}")?.Id : null;

    /// <summary>"h004_c2" is the hero with the fourth card at two stars.</summary>
    internal static int IdOf(string name)
    {
        var (card, star) = (int.Parse(name[1..4]), name.Contains("_c") ? name[^1] - '0' : 1);
        foreach (ref readonly var row in BattleCharacterConfigManager.instance!.GeteDataList())
            if (row.sort_index == card * 10 + star && row.type == 1)
                return row.id;
        throw new ArgumentException($"There is no hero {name}.");
    }
}
