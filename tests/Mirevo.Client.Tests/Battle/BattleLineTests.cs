/*
 * Checks how BattleConfigHelper cuts CSV lines, writes and reads tables and converts a cell to a
 * type.
 */
namespace Mirevo.Client.Tests.Battle;

public class BattleLineTests
{
    /// <summary>
    /// Doubled quotes stay doubled in the cell, and a cell whose quote is never closed is dropped.
    /// </summary>
    [Theory]
    [InlineData("a,\"b,c\",d", "a|b,c|d")]
    [InlineData("\"two \"\" quotes\",2", "two \"\" quotes|2")]
    [InlineData("a,\"cut off", "a")]
    [InlineData("", "")]
    public void ALineIsCutAtCommasOutsideOfQuotes(string line, string cells) =>
        Assert.Equal(cells, string.Join('|', BattleConfigHelper.ConvertFromCsvLine(line)));

    [Fact]
    public void WhatIsWrittenCanBeRead()
    {
        using var folder = new TestFolder();
        var file = Path.Combine(folder.Path, "table.csv");
        // The vector cell contains commas, so it comes back as one cell only if it is quoted when
        // written.
        string[][] table = [["id", "Place"], ["7", "(X=1,Y=0.5,Z=0)"], ["8", ""]];
        BattleConfigHelper.WriteCsvDataTable(table, file);
        Assert.Equal(table, BattleConfigHelper.ReadCsv(file));
        Assert.Equal(new Vector3(1, .5f, 0), BattleConfigHelper.ConvertToType(table[1][1], typeof(Vector3)));
    }
}
