namespace Mirevo.BattleCore;

public sealed partial class Bot
{
    const int FrontRow = 2;

    /// <summary>Crafts the greatest items it can and hands them out.</summary>
    public IEnumerable<Command> Equip()
    {
        while (BestRecipe(Loose()) is { Handles: not null } recipe) yield return Command.Craft(recipe.Id, recipe.Handles);

        foreach (var item in Loose().OrderByDescending(item => content.Equipment[item.Id].Quality).ThenBy(item => item.Handle))
            if (WearerFor(item.Id) is { } wearer) yield return Command.Equip(wearer.Handle, item.Handle);

        // What two pieces of a pair wear apart cannot be joined, but a worn item and a loose one can.
        foreach (var piece in self.Board.ToArray())
        {
            if (piece is null or { IsShadow: true } || piece.ItemCount == 0) continue;
            var items = piece.Items.Concat(Loose()).Where(item => !item.IsEmpty).ToArray();
            if (BestRecipe(items) is { Handles: not null } recipe) yield return Command.Craft(recipe.Id, recipe.Handles);
        }
    }

    Item[] Loose() => [.. self.Warehouse.Where(item => !item.IsEmpty && !content.Equipment[item.Id].IsConsumable)];

    Recipe BestRecipe(Item[] items) =>
        items.Length < 2 ? default : RuleFunctions.Recipes(content, items).OrderByDescending(recipe => content.Equipment[recipe.Id].Quality).FirstOrDefault();

    // Defence to the front, everything else behind; the strongest piece first.
    Piece? WearerFor(int itemId)
    {
        var isDefensive = IsDefensive(itemId);
        return self.Board.Where(piece => piece is { IsShadow: false } && piece.ItemCount < mode.ItemsPerPiece)
            .OrderByDescending(piece => content.Characters[piece!.Id].PreferredRow >= FrontRow == isDefensive)
            .ThenByDescending(piece => judge.PieceValue(piece!.Id)).ThenBy(piece => piece!.Handle).FirstOrDefault();
    }

    bool IsDefensive(int itemId)
    {
        var mods = content.Equipment[itemId].BuffIds.Select(id => content.Buffs[id].Mods).ToArray();
        return mods.Sum(set => set[Mod.Hp] + set[Mod.Armour] * 30 + set[Mod.MagicDefence] * 10) >
            mods.Sum(set => set[Mod.Attack] * 10 + set[Mod.AttackSpeed] * 10 + set[Mod.SkillPower] * 10 + set[Mod.Critical] * 10 + set[Mod.ManaAtStart] * 10);
    }
}
