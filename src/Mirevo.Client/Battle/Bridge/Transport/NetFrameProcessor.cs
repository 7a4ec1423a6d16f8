using System.Numerics;

namespace Mirevo.Client.Battle;

/// <summary>Takes the battle core's messages to a battle server.</summary>
[Pending]
public sealed class NetFrameProcessor : IFrameProcessor
{
    public void OnProcess(nint dataRef) { }

    public void Update() { }

    public void VisitPlayer(int destPlayerIndex) { }

    public void MoveChessPlayer(Vector2 targetPosition, uint type) { }

    public void Dispose() { }
}
