using System.Text;
using System.Text.RegularExpressions;

namespace Mirevo.Client.Framework;

/// <summary>A text without its tags. Remembers the tags of each character, so the characters can be reordered.</summary>
sealed partial class TaggedText
{
    readonly List<Span?> _spans = [];

    public TaggedText(string text)
    {
        var tags = Tag().Matches(text).ToArray();
        var partners = FindPartners(tags);
        var plain = new StringBuilder(text.Length);
        Span? inside = null;
        var next = 0;
        for (var i = 0; i < tags.Length; i++)
        {
            if (partners[i] < 0) // unpaired tags are normal text
                continue;
            Add(tags[i].Index);
            next = tags[i].Index + tags[i].Length;
            inside = partners[i] > i ? new Span(tags[i].Value, tags[partners[i]].Value, inside) : inside!.Outer;
        }
        Add(text.Length);
        Plain = plain.ToString();

        void Add(int end)
        {
            plain.Append(text, next, end - next);
            for (; next < end; next++)
                _spans.Add(inside);
        }
    }

    public string Plain { get; }

    /// <summary>Returns characters with their tags.</summary>
    /// <param name="origins">For each character, the index in <see cref="Plain"/> from which it takes its tags.</param>
    public string Write(string characters, IReadOnlyList<int> origins)
    {
        var result = new StringBuilder(characters.Length);
        Span? open = null;
        for (var i = 0; i < characters.Length; i++)
        {
            open = Turn(result, open, _spans[origins[i]]);
            result.Append(characters[i]);
        }
        Turn(result, open, null);
        return result.ToString();
    }

    /// <summary>Returns a part of the text, with its tags.</summary>
    public string Write(int first, int end) => Write(Plain[first..end], [.. Enumerable.Range(first, end - first)]);

    /// <summary>Closes tags that have ended and opens new ones.</summary>
    static Span? Turn(StringBuilder result, Span? open, Span? wanted)
    {
        while (open is not null && !open.Holds(wanted))
        {
            result.Append(open.Close);
            open = open.Outer;
        }
        wanted?.OpenFrom(open, result);
        return wanted;
    }

    /// <returns>For each tag, the index of the matching tag, or -1 if there is none.</returns>
    static int[] FindPartners(Match[] tags)
    {
        var partners = new int[tags.Length];
        var open = new Stack<int>();
        for (var i = 0; i < tags.Length; i++)
        {
            partners[i] = -1;
            if (tags[i].Groups["close"].Length == 0)
                open.Push(i);
            else if (open.Any(other => IsSameKind(tags[other], tags[i])))
            {
                while (!IsSameKind(tags[open.Peek()], tags[i]))
                    open.Pop();
                (partners[i], partners[open.Peek()]) = (open.Peek(), i);
                open.Pop();
            }
        }
        return partners;
    }

    static bool IsSameKind(Match a, Match b) => a.Groups["name"].Value.Equals(b.Groups["name"].Value, StringComparison.OrdinalIgnoreCase);

    [GeneratedRegex("<(?<close>/?)(?<name>[a-zA-Z]+)[^<>]*>")]
    private static partial Regex Tag();

    sealed record Span(string Open, string Close, Span? Outer)
    {
        public bool Holds(Span? inner)
        {
            while (inner is not null && !ReferenceEquals(inner, this))
                inner = inner.Outer;
            return inner is not null;
        }

        public void OpenFrom(Span? outermost, StringBuilder result)
        {
            if (ReferenceEquals(this, outermost))
                return;
            Outer?.OpenFrom(outermost, result);
            result.Append(Open);
        }
    }
}
