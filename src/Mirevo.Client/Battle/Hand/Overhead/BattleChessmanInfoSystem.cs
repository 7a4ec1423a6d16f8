namespace Mirevo.Client.Battle;

/// <summary>Keeps a sign for every piece of the board that has a figure. Runs only for those who create it.</summary>
[NoAutoCreate]
[RunAlways]
public sealed class BattleChessmanInfoSystem : ResSimpleLoadBaseSystem<Entity>
{
    static readonly string _resKey = ResourceConfigAttribute.GetResouceKey<UIChessmanMountElement>()!;

    Query _createGroup = null!, _deleteGroup = null!;

    public readonly record struct Node(UIChessmanMountElement element);

    public ArrayHash<Node> mountElements { get; } = new(256);

    /// <summary>Handles in the order in which the signs were made.</summary>
    public List<ulong> currentElements { get; } = [];

    public UIChessmanMountElement GetChessmanMountElement(int index) => mountElements[currentElements[index]].element;

    /// <summary>Null for a piece without a sign.</summary>
    public UIChessmanMountElement? FindElement(Entity piece) =>
        Entities.TryGet<ChessmanInfoData>(piece, out var info) ? mountElements[info.uiIndex].element : null;

    protected override void OnCreate()
    {
        _createGroup = Find().With<SinglePerformerData, ChessPerformer>().Without<ChessmanInfoData>().Build();
        _deleteGroup = Find().With<ChessmanInfoData>().Without<SinglePerformerData>().Build();
    }

    protected override void __OnRequestRes(List<LoadedKey> results)
    {
        foreach (var piece in _createGroup.Each())
            results.Add(new(_resKey, piece));
    }

    protected override void __OnCreateComplete(List<(Engine.Node, Entity)> resNodes)
    {
        foreach (var (node, piece) in resNodes)
        {
            var element = node.Get<UIChessmanMountElement>()!;
            node.ResetTransfrom(UIBattleInfoPanel.Instance.ChessmanContent);
            element.Initialize();
            var handle = mountElements.AddItem(new(element));
            currentElements.Add(handle);
            Entities.Add(piece, new ChessmanInfoData { uiIndex = handle });
        }
    }

    protected override void __OnEndCreate()
    {
        foreach (var piece in _deleteGroup.Each())
        {
            var handle = Entities.Get<ChessmanInfoData>(piece).uiIndex;
            var element = mountElements[handle].element;
            element.Uninitialize();
            element.Get<PoolNodePerformer>()!.attachNode.FreeSelf(true);
            mountElements.RemoveItem(handle, true);
            currentElements.Remove(handle);
            Entities.Remove<ChessmanInfoData>(piece);
        }
    }
}
