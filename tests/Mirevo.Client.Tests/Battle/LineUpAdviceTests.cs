/*
 * Checks the score LineUpAdvice gives a line-up: copies still missing count by their hero's
 * chance.
 */
namespace Mirevo.Client.Tests.Battle;

public class LineUpAdviceTests
{
    static readonly Dictionary<uint, double> _chances = new() { [1001] = .5, [1002] = .1 };

    /// <summary>
    /// The chances of missing copies are multiplied, .5 * .5 = .25, and the pieces are added up: 1
    /// + .1 + 0 = 1.1.
    /// </summary>
    [Theory]
    [InlineData(new uint[] { 1001100 }, 0, .5)]
    [InlineData(new uint[] { 1001100 }, 1, 1)]
    [InlineData(new uint[] { 1001200 }, 1, .25)] // two stars take three copies
    [InlineData(new uint[] { 1001100, 1002100, 1099100 }, 5, 1.1)] // the match doesn't have hero 1099
    public void AMissingCopyCountsByItsChance(uint[] pieces, int owned, double score) =>
        Assert.Equal(score, LineUpAdvice.Score(pieces, new Dictionary<uint, int> { [1001] = owned }, _chances), 6);
}
