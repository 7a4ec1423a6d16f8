namespace Mirevo.Client.Battle;

/// <summary>Turns cells and places on the bench into places in the scene.</summary>
public static class BattlePositionHelper
{
    /// <summary>From the middle of a board to the middle of its outer cells.</summary>
    public const float HALF_SIZE = 3.5f;

    const float BenchZ = -5.05f;

    /// <summary>The places on the bench, which are not evenly apart.</summary>
    static readonly float[] _benchX = [-3.62f, -2.53f, -1.45f, -.46f, .59f, 1.62f, 2.65f, 3.62f];

    /// <param name="index">Number of the player whose board it is.</param>
    /// <param name="position">In cells.</param>
    public static Vector3 ComputeScenePosition(int index, Vector3 position, Dictionary<int, Vector3> offsetMap,
        Dictionary<int, bool> invertMap)
    {
        if (invertMap.TryGetValue(index, out var isInverted) && isInverted)
            position = new Vector3(2 * HALF_SIZE - position.X, position.Y, 2 * HALF_SIZE - position.Z);
        offsetMap.TryGetValue(index, out var offset);
        return FromCorner(position) + offset;
    }

    /// <inheritdoc cref="ComputeScenePosition"/>
    public static Vector3 ComputeScenePositionWithoutInvert(int index, Vector3 position, Dictionary<int, Vector3> offsetMap) =>
        FromCorner(position) + offsetMap[index];

    /// <param name="position">The place on the bench is x.</param>
    /// <param name="offset">Of the board.</param>
    public static Vector3 ComputeBagPosition(Vector3 position, Vector3 offset) => offset + new Vector3(_benchX[(int)position.X], 0, BenchZ);

    static Vector3 FromCorner(Vector3 position) => position - new Vector3(HALF_SIZE, 0, HALF_SIZE);
}
