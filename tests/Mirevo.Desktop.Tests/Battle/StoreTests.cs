using System.Globalization;

namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class StoreTests
{
    const int Hero = 110011;

    [Fact]
    public void SectionsAreWalkedAndReadById()
    {
        Assert.NotEqual(0, BattleContent.Handle);
        var ids = Enumerable.Range(0, MVConfigModule.BeginGameConfigSectionIterator())
            .Select(_ => int.Parse(MVConfigModule.ANextSectionIterator()!, CultureInfo.InvariantCulture)).ToArray();
        Assert.Equal(ids.Length, ids.Distinct().Count());
        Assert.Contains(Hero, ids);
        Assert.Null(MVConfigModule.ANextSectionIterator());

        var row = BattleContent.Tables.Characters[Hero];
        Assert.Equal(row.Name, MVConfigModule.AGetGameConfigStringByID(Hero, "name"));
        Assert.Equal(row.Name, MVConfigModule.GetGameConfigString($"{Hero}", "name"));
        Assert.Equal(row.Hp, MVConfigModule.AGetGameConfigIntByID(Hero, "hp_max"));
        Assert.Equal(0, MVConfigModule.AGetGameConfigIntByID(Hero, "no such key"));
        Assert.Equal("", MVConfigModule.AGetGameConfigStringByID(1, "name"));
        Assert.False(MVConfigModule.HasGameConfigSectionByID(1));

        var character = MVConfigModule.GetCharacterData(BattleContent.Handle, Hero);
        Assert.Equal((row.Price, row.SortIndex, row.CanMove), (character.level, character.sort_index, character.movable));
        Assert.Equal(0, MVConfigModule.GetCharacterData(BattleContent.Handle, 1).swigCPtr);
    }

    [Fact]
    public void DamagedBlobLeavesTheStoreAsItWas()
    {
        Assert.NotEqual(0, BattleContent.Handle);
        using var cut = new byte_buf(BattleContent.Blob[..^100]);
        Assert.ThrowsAny<Exception>(() => MVConfigModule.LoadGameConfigFromByteModule(cut));
        Assert.True(MVConfigModule.HasGameConfigSectionByID(Hero));
    }

    [Fact]
    public void WindowsAskTheRules()
    {
        using var pieces = new chess_vec(0);
        using var piece = new ChessCharacter(0) { id = Hero };
        for (piece.handle = 1; piece.handle <= 4; piece.handle++)
            pieces.Add(piece);
        var row = BattleContent.Tables.Characters[Hero];

        using (var synergies = MVClientExporterModule.compute_formation_default(BattleContent.Handle, pieces))
        {
            // Copies of one hero count once.
            Assert.Equal(1, synergies.all_chesses_by_race[row.Kinship.Race1]);
            Assert.Equal(1, synergies.all_chesses_by_pro[row.Kinship.Class]);
            Assert.Empty(synergies.active_race);
        }

        using var changed = new attr_map((nint)0);
        using (var groups = MVClientExporterModule.CheckUpgrade(BattleContent.Handle, pieces, default, changed, 3))
        {
            var group = Assert.Single(groups);
            Assert.Equal((true, 3, Hero), (group.canUpgrade, group.target.Count, group.upgradable_id));
        }

        var sword = BattleContent.Tables.BasicItems[0];
        using var none = new int_vector((nint)0);
        using var one = new int_vector(new[] { sword });
        using var bare = MVClientExporterModule.computeChessAttributeWithEquip(BattleContent.Handle, Hero, none);
        using var armed = MVClientExporterModule.computeChessAttributeWithEquip(BattleContent.Handle, Hero, one);
        Assert.Equal(row.Hp, bare.hp);
        Assert.True(armed.hp > bare.hp || armed.atk_max > bare.atk_max || armed.physic_defence > bare.physic_defence
            || armed.atk_cd < bare.atk_cd);

        Assert.Throws<ArgumentException>(() => MVClientExporterModule.compute_formation_default(0, pieces));
    }
}
