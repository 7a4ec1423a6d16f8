namespace Mirevo.ContentBuilder;

/// <summary>What the game must know beside the rules to show a match: figures, descriptions and effects of each row.</summary>
sealed class BattleTableStep : IContentStep
{
    public void Plan(Build build)
    {
        if (build.Match is not { } match)
            return;
        TableStep.AddFiles(build, PieceTable.Name,
            Key.Of("pieces 1", match.Config.Rows.Select(row => string.Join(' ', row.Keys.Select(row.Text)))), () => PieceTable.Make(match));
        foreach (var table in (BattleTable[])[BattleTable.OfFigures(match), BattleTable.OfDescriptions(match), BattleTable.OfItems(),
            EffectRows.Table(build, match)])
            build.Package.Add($"Config/battleConfig/{table.Name}.bin", Key.Of("battle table 1", table.Text),
                () => Scrambled.Bytes(table.Text));
    }
}
