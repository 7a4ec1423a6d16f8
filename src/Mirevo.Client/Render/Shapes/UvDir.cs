namespace Mirevo.Client.Render;

/// <summary>
/// Where the texture of a round shape points: its V runs along the radius for the first two, along the arc for the others.
/// </summary>
public enum UvDir { Up, Down, Left, Right }

static class UvDirs
{
    /// <param name="along">Place along the arc.</param>
    /// <param name="outwards">0 inside, 1 outside.</param>
    public static Vector2 Place(this UvDir direction, float along, float outwards) => direction switch
    {
        UvDir.Up => new Vector2(along, outwards),
        UvDir.Down => new Vector2(along, 1 - outwards),
        UvDir.Left => new Vector2(1 - outwards, along),
        _ => new Vector2(outwards, along),
    };
}
