namespace Mirevo.Client.UI;

/// <summary>Justifies a text, except for the last line of each paragraph.</summary>
public class LetterAdjust : MeshModifier
{
    public enum AdjustMode
    {
        None,
        /// <summary>Adds space between all letters.</summary>
        Character,
        /// <summary>Adds space between words.</summary>
        Word,
    }

    /// <summary>Turns the effect on or off for all texts.</summary>
    public static bool EnableAdjust = true;

    public AdjustMode Mode = AdjustMode.Word;

    public override void Modify(VertexList mesh)
    {
        if (!EnableAdjust || !IsActive || Mode == AdjustMode.None || Graphic is not TextGraphic text)
            return;
        var lines = text.Lines;
        for (var i = 0; i < lines.Length - 1; i++)
            if (4 * lines[i].End <= mesh.Count)
                Spread(mesh.Vertices[(4 * lines[i].First)..(4 * lines[i].End)]);
    }

    /// <param name="line">Four vertices per character, clockwise from the top left.</param>
    void Spread(Span<UiVertex> line)
    {
        var last = line.Length / 4 - 1;
        if (last < 0 || Width(line, last) == 0)
            return; // a line break
        while (last > 0 && !IsLetter(line, last))
            last--;
        var gaps = 0;
        for (var i = 0; i < last; i++)
            if (HasGapAfter(line, i))
                gaps++;
        if (gaps == 0)
            return;
        var rect = RectNode.Rect;
        var begin = line[0].Position.X;
        var gap = (rect.Width - (line[4 * last + 2].Position.X - begin)) / gaps;
        var shift = rect.X - begin;
        for (var i = 0; i < line.Length / 4; i++)
        {
            foreach (ref var vertex in line.Slice(4 * i, 4))
                vertex.Position.X += shift;
            if (i < last && HasGapAfter(line, i))
                shift += gap;
        }
    }

    /// <summary>Tags have no width.</summary>
    bool HasGapAfter(Span<UiVertex> line, int character) =>
        Width(line, character) != 0 && (Mode == AdjustMode.Character || !IsLetter(line, character));

    /// <summary>Spaces have no height.</summary>
    static bool IsLetter(Span<UiVertex> line, int character) => line[4 * character].Position.Y != line[4 * character + 2].Position.Y;

    static float Width(Span<UiVertex> line, int character) => line[4 * character + 2].Position.X - line[4 * character].Position.X;
}
