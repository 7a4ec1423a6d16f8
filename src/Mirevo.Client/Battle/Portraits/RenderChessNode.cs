namespace Mirevo.Client.Battle;

/// <summary>A piece.</summary>
/// <param name="id">Number of its card.</param>
/// <param name="skin">0 for its own looks.</param>
public class RenderChessNode(uint id, uint skin) : RenderShowNode
{
    protected override Node? TakeModel() => SceneObjectPoolMgr.Alloc(PieceSkins.GetChessSkinPathByConfigIndex((int)id, skin, isHigh: true));
}
