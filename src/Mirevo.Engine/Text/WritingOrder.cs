namespace Mirevo.Engine;

/// <summary>
/// Finds the order in which the characters of a line stand on the screen when parts of it are written from the right.
/// Arabic that somebody has already shaped and turned round counts as written from the left.
/// </summary>
static class WritingOrder
{
    enum Direction : byte { Neutral, Left, Right, Number }

    static byte[] _levels = [];

    public static bool IsFromRight(char character) => character is >= '\u0590' and < '\u05FF' || ArabicShaper.IsArabic(character);

    /// <param name="line">As it was written.</param>
    /// <param name="order">Gets the index of the character at each place from the left.</param>
    public static void Find(ReadOnlySpan<char> line, bool rightToLeft, Span<int> order)
    {
        if (_levels.Length < line.Length)
            _levels = new byte[line.Length];
        var highest = SetLevels(line, rightToLeft ? Direction.Right : Direction.Left);
        for (var i = 0; i < line.Length; i++)
            order[i] = i;
        for (var level = highest; level > 0; level--)
            Turn(order[..line.Length], level);
    }

    /// <summary>Whether a character of the line that was looked at last is written from the right.</summary>
    public static bool IsTurned(int index) => _levels[index] % 2 == 1;

    /// <summary>Brackets open the other way in text from the right.</summary>
    public static int Mirrored(int character) => character switch
    {
        '(' => ')', ')' => '(', '[' => ']', ']' => '[', '{' => '}', '}' => '{', '<' => '>', '>' => '<', '«' => '»',
            '»' => '«', _ => character,
    };

    /// <summary>Even levels are written from the left, odd ones from the right.</summary>
    static int SetLevels(ReadOnlySpan<char> line, Direction basic)
    {
        var (before, highest) = (basic, 0);
        for (var i = 0; i < line.Length;)
        {
            var direction = DirectionOf(line[i]);
            var end = i + 1;
            if (direction == Direction.Neutral)
            {
                while (end < line.Length && DirectionOf(line[end]) == Direction.Neutral)
                    end++;
                var after = end < line.Length ? DirectionOf(line[end]) : basic;
                if (after == Direction.Number)
                    after = before;
                direction = before == after ? before : basic;
            }
            else if (direction != Direction.Number)
                before = direction;
            var level = direction switch
            {
                Direction.Right => 1,
                Direction.Number => before == Direction.Right || basic == Direction.Right ? 2 : 0,
                _ => basic == Direction.Right ? 2 : 0,
            };
            highest = Math.Max(highest, level);
            _levels.AsSpan(i, end - i).Fill((byte)level);
            i = end;
        }
        return highest;
    }

    static void Turn(Span<int> order, int level)
    {
        for (var i = 0; i < order.Length; i++)
        {
            if (_levels[order[i]] < level)
                continue;
            var end = i + 1;
            while (end < order.Length && _levels[order[end]] >= level)
                end++;
            order[i..end].Reverse();
            i = end;
        }
    }

    static Direction DirectionOf(char character)
    {
        if (character is >= '0' and <= '9' or >= '\u0660' and <= '\u0669')
            return Direction.Number;
        if (IsFromRight(character))
            return Direction.Right;
        return char.IsLetter(character) || char.IsSurrogate(character) ? Direction.Left : Direction.Neutral;
    }
}
