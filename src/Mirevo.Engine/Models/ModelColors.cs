namespace Mirevo.Engine;

/// <summary>Finds colours by the names that kits and figures give them.</summary>
sealed class ModelColors(Dictionary<string, string> tints)
{
    const int Deepest = 12;

    /// <summary>A name of the palette, a tint or "#RRGGBB", with steps; a star at the end glows and gives alpha 0.</summary>
    public Color Find(string word, ModelPlace place)
    {
        var glows = word.EndsWith('*');
        return Find(word.TrimEnd('*'), place, null, 0).WithAlpha(glows ? 0 : 1);
    }

    /// <param name="after">A tint that is being resolved: within it, its own name means the palette's.</param>
    Color Find(string word, ModelPlace? place, string? after, int depth)
    {
        if (depth > Deepest)
            throw new KeyNotFoundException($"colour names go in a circle at '{word}'");
        var (name, steps) = Palette.Split(word);
        string? other = null;
        while (place != null && !place.Colors.TryGetValue(name, out other))
            place = place.Outer;
        Color color;
        if (other != null)
            color = Find(other, place!.Outer, null, depth + 1);
        else if (name != after && tints.TryGetValue(name, out other))
            color = Find(other, null, name, depth + 1);
        else
            color = Palette.Of(name);
        return Palette.Shade(color, steps);
    }
}
