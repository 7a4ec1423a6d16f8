namespace Mirevo.BattleCore;

public sealed partial class Bot
{
    const int FrontRow = 2;

    /// <summary>Crafts the greatest items it can and hands them out.</summary>
    public IEnumerable<Command> Equip()
    {
        while (BestRecipe(Loose()) is { Handles: not null } recipe) yield return Command.Craft(recipe.Id, recipe.Handles);

        foreach (var (item, piece) in Outfit()) yield return Command.Equip(piece, item);

        // What two pieces of a pair wear apart cannot be joined, but a worn item and a loose one can.
        foreach (var piece in self.Board.ToArray())
        {
            if (piece is null or { IsShadow: true } || piece.ItemCount == 0) continue;
            var items = piece.Items.Concat(Loose()).Where(item => !item.IsEmpty).ToArray();
            if (BestRecipe(items) is { Handles: not null } recipe) yield return Command.Craft(recipe.Id, recipe.Handles);
        }
    }

    /// <summary>Which loose item should go on which board piece, greatest items first.</summary>
    public IReadOnlyList<(int Item, int Piece)> Outfit()
    {
        var pieces = self.Board.OfType<Piece>().Where(piece => !piece.IsShadow);
        var free = pieces.ToDictionary(piece => piece, piece => mode.ItemsPerPiece - piece.ItemCount);
        var result = new List<(int, int)>();
        foreach (var item in Loose().OrderByDescending(item => content.Equipment[item.Id].Quality).ThenBy(item => item.Handle))
        {
            if (WearerFor(item.Id, free.Where(slots => slots.Value > 0).Select(slots => slots.Key)) is not { } wearer) break;
            free[wearer]--;
            result.Add((item.Handle, wearer.Handle));
        }
        return result;
    }

    Item[] Loose() => [.. self.Warehouse.Where(item => !item.IsEmpty && !content.Equipment[item.Id].IsConsumable)];

    Recipe BestRecipe(Item[] items) =>
        RuleFunctions.Recipes(content, items).OrderByDescending(recipe => content.Equipment[recipe.Id].Quality).FirstOrDefault();

    // Defence to the front, everything else behind; the strongest piece first.
    Piece? WearerFor(int itemId, IEnumerable<Piece> pieces)
    {
        var isDefensive = IsDefensive(itemId);
        return pieces.OrderByDescending(piece => content.Characters[piece.Id].PreferredRow >= FrontRow == isDefensive)
            .ThenByDescending(piece => judge.PieceValue(piece.Id)).ThenBy(piece => piece.Handle).FirstOrDefault();
    }

    bool IsDefensive(int itemId)
    {
        var mods = new ModSet();
        foreach (var id in content.Equipment[itemId].BuffIds) mods.Add(content.Buffs[id].Mods);
        var defence = mods[Mod.Hp] / 10 + mods[Mod.Armour] * 3 + mods[Mod.MagicDefence];
        return defence > mods[Mod.Attack] + mods[Mod.AttackSpeed] + mods[Mod.SkillPower] + mods[Mod.Critical] + mods[Mod.ManaAtStart];
    }
}
