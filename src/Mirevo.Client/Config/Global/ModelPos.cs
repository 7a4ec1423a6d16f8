namespace Mirevo.Client.Config;

/// <summary>Where the members of a team stand in the lobby.</summary>
public class ModelPos
{
    public List<Vector3> bate12Pos = [];
    /// <summary>Offsets of the labels above their heads.</summary>
    public List<Vector2> addPos = [];
}
