namespace Mirevo.BindGen.Model;

/// <summary>A vector, fixed array or map of a module.</summary>
sealed record Container(string Name, string Family, string Element, string? Key, int Length)
{
    public bool IsMap => Family is "valueMap" or "recordMap";
    public bool IsArray => Family == "fixedArray";
    public bool HoldsValues => Family is "valueVector" or "valueMap";
}

/// <summary>One entry that every container of a family has. {C}, {E} and {K} stand for container, element and key.</summary>
sealed record ContainerEntry(string Entry, Argument[] Args, string Result, bool Guarded = false, bool Owned = false)
{
    public Function For(Container container)
    {
        string Fill(string text) => text
            .Replace("{C}", container.Name).Replace("{E}", container.Element).Replace("{K}", container.Key);
        return new(null, [.. Args.Select(a => new Argument(a.Name, Fill(a.Type)))], Fill(Result), Fill(Entry), Guarded, Owned);
    }
}
