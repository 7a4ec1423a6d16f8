/*
 * Checks fixed-point arithmetic in which 1 is stored as the whole number 1_000_000. A table pins
 * exact raw results, including the error of the approximations, so a change in the last digit
 * fails. Parsing has its own table, and multiplication and division are compared with BigInteger
 * over random numbers.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Tests.Framework;

public class FixedMathTests
{
    /// <summary>
    /// Each row holds a label, the expected raw number and the computed one. DoubleToFix(0.0000025)
    /// is 2.5 raw units and goes to the even 2, while 3.5 goes to 4. The fraction of -0.25 is
    /// counted from the floor -1, giving 0.75. Repeat shifts by its length: -1 + 5 = 4 and 7 - 5 =
    /// 2. Dividing by zero gives 0 instead of throwing.
    /// </summary>
    public static TheoryData<string, long, long> Results => new()
    {
        { "half to even, down", 2, DoubleToFix(0.0000025) },
        { "half to even, up", 4, DoubleToFix(0.0000035) },
        { "half to even, negative", -2, DoubleToFix(-0.0000015) },
        { "from float", 100_000, FloatToFix(.1f) },
        { "round up at half", -One, FixRound(-1_500_000) },
        { "round away from zero", -2, FixRoundToInt(-1_500_000) },
        { "floor", -One, FixFloor(-1) },
        { "ceil", 0, FixCeil(-999_999) },
        { "fraction", 750_000, FixFractionalPart(-250_000) },
        { "divide by 0", 0, FixDiv(5 * One, 0) },
        { "smallest by -1", long.MinValue, Divide(long.MinValue, -1) },
        { "mod", 2 * One, FixMod(-One, 3 * One) },
        { "mod 0", 5 * One, FixMod(5 * One, 0) },
        { "repeat below", 4 * One, Repeat(-One, 5 * One, 0) },
        { "repeat above", 2 * One, Repeat(7 * One, 5 * One, One) },
        { "sqrt 2", 1_414_000, FixSqrt(Two) },
        { "sqrt 0.5", 707_000, FixSqrt(FixedMath.Half) },
        { "sqrt 4", Two, FixSqrt(4 * One) },
        { "sqrt negative", 0, FixSqrt(-One) },
        { "sqrt largest", 3_037_000_499_000, FixSqrt(long.MaxValue) },
        { "exp 1", 2_718_282, FixExp(One) },
        { "exp 0.5", 1_648_719, FixExp(FixedMath.Half) },
        { "exp -1", 367_879, FixExp(-One) },
        { "exp too large", long.MaxValue, FixExp(30 * One) },
        { "log e", One, FixLog(ExpBase) },
        { "log 2", 693_152, FixLog(Two) },
        { "log 0.5", -693_147, FixLog(FixedMath.Half) },
        { "log 10", 2_302_584, FixLog(10 * One) },
        { "log smallest", -13_815_510, FixLog(1) },
        { "log 0", long.MinValue, FixLog(0) },
        { "sin 90°", 1_000_004, FixSin(PiOver2) },
        { "sin 1", 841_471, FixSin(One) },
        { "sin 180°", -6_926, FixSin(Pi) },
        { "atan2 1 1", 789_546, FixAtan2(One, One) },
        { "atan2 2 1", 1_103_507, FixAtan2(Two, One) },
        { "atan2 0 -1", Pi, FixAtan2(0, -One) },
        { "atan2 -1 -1", -2_352_046, FixAtan2(-One, -One) },
        { "asin 2", PiOver2, FixAsin(Two) },
        { "acos -2", Pi, FixAcos(-Two) },
        { "cos 1", 540_000, Cos(One) },
        { "cos 180°", -999_000, Cos(Pi) },
    };

    [Theory]
    [MemberData(nameof(Results))]
    public void GivesTheSameNumbersEverywhere(string what, long expected, long actual) =>
        Assert.True(expected == actual, $"{what}: {actual}");

    /// <summary>
    /// Digits after the sixth decimal are cut, not rounded: 0.1234567 gives 123_456. A refused text
    /// must also leave the value at 0.
    /// </summary>
    [Theory]
    [InlineData("12", 12_000_000)]
    [InlineData(" 1.25 ", 1_250_000)]
    [InlineData("-0.5", -500_000)]
    [InlineData("0.1234567", 123_456)]
    [InlineData("0.12345678901234567890", 123_456)]
    [InlineData("3.", null)]
    [InlineData("1.2.3", null)]
    [InlineData("1.-5", null)]
    [InlineData("abc", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void ParsesTexts(string? text, int? expected)
    {
        Assert.Equal(expected != null, TryParse(text, out var value));
        Assert.Equal(expected ?? 0, value);
    }

    [Fact]
    public void MultipliesAndDividesExactly()
    {
        var random = new FastRandom();
        for (var i = 0; i < 20_000; i++)
        {
            // From small numbers to those whose raw product just fits
            var shift = 33 + i % 30;
            var (a, b) = (Draw(shift), Draw(shift));
            // BigInteger division cuts toward zero, so this also fixes how negative results are
            // rounded. High shifts leave hardly any bits, which makes a zero divisor likely among
            // the draws.
            Assert.Equal((long)((BigInteger)a * b / One), FixMul(a, b));
            Assert.Equal(b == 0 ? 0 : (long)((BigInteger)a * One / b), FixDiv(a, b));

            // The two draws have up to about 47 and 18 bits. Their raw product can overflow a long
            // although the result after dividing by One fits, which is the case FixMulSafe has to
            // handle.
            var large = Draw(16);
            var small = Draw(45);
            Assert.Equal((long)((BigInteger)large * small / One), FixMulSafe(large, small));
        }

        long Draw(int shift) => (random.NextRandom() >> shift) * (random.NextInt(2) == 0 ? 1 : -1);
    }

    /// <summary>
    /// FixSinCos returns through out parameters, so the table needs this wrapper to get the cosine
    /// as a value.
    /// </summary>
    static long Cos(long angle)
    {
        FixSinCos(angle, out _, out var cos);
        return cos;
    }
}
