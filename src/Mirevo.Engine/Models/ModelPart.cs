namespace Mirevo.Engine;

/// <summary>A line that makes a shape, with the place of the kit it stands in.</summary>
sealed record ModelPart(RecipeLine Line, ModelPlace Place)
{
    /// <summary>A kit that is put somewhere hangs on one bone as a whole.</summary>
    public string Bone => Place.Bone ?? Line[1];

    /// <summary>Lies flat on something else: an outline around it would shine through from behind.</summary>
    public bool IsFlat => Line[0] == "dot" || Line[0] == "plate" && Line.Has("open");
}
