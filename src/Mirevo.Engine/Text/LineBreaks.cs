namespace Mirevo.Engine;

/// <summary>Where a line may end.</summary>
static class LineBreaks
{
    const string NeverFirst = "。，、！？；：）》」』】〉…—·.,!?;:)]}%’”", NeverLast = "（《「『【〈([{‘“$¥";

    /// <summary>Whether a new line may begin with the second of two neighbours.</summary>
    public static bool CanPart(char before, char after)
    {
        if (after is ' ' or '\u00A0' || before == '\u00A0')
            return false;
        if (before is ' ' or '\t' or '-' or '\u200B')
            return true;
        return (IsWide(before) || IsWide(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    /// <summary>Chinese, Japanese and Korean, where each character may stand on a line of its own.</summary>
    static bool IsWide(char character) =>
        character is >= '\u2E80' and <= '\u9FFF' or >= '\uAC00' and <= '\uD7A3' or >= '\uF900' and <= '\uFAFF'
            or >= '\uFF00' and <= '\uFFEF';
}
