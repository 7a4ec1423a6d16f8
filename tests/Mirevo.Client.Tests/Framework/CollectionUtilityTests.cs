namespace Mirevo.Client.Tests.Framework;

public class CollectionUtilityTests
{
    [Theory]
    [InlineData(new uint[] { 5, 7, 5, 9, 7 }, new uint[] { 5, 7, 9 })]
    [InlineData(new uint[] { 4, 4, 4 }, new uint[] { 4 })]
    [InlineData(new uint[0], new uint[0])]
    public void CopiesGiveWay(uint[] values, uint[] expected)
        => Assert.Equal(expected, values[..values.AsSpan().ConvertToUniqueArray()]);
}
