namespace Mirevo.Client.Battle;

public partial class SceneTemplatesArea
{
    static readonly Vector3 _bodySize = new(.6f, 1, .5f), _bodyCenter = new(0, .5f, 0);

    readonly List<BoxCollider> _bodies = [];
    readonly bool[] _taken = new bool[Cells * Cells];

    /// <summary>
    /// Pieces are found by a press on their bodies, which rise in front of the next cell. A piece that is dragged has to reach that cell,
    /// so they step aside meanwhile.
    /// </summary>
    protected override void HookLateUpdate()
    {
        Array.Clear(_taken);
        if (UIBattleMirevoPresenter.Instance is { IsDragChessman: false })
            BattleWorld.instance?.uiDataSystem.MarkCurrentBoard(_taken);
        for (var i = 0; i < _bodies.Count; i++)
        {
            var isTaken = _taken[_gridColliders[i].GridX + Cells * _gridColliders[i].GridY];
            if (_bodies[i].Enabled != isTaken)
                _bodies[i].Enabled = isTaken;
        }
    }

    /// <summary>Switch it on while a piece stands there and none is dragged.</summary>
    public static BoxCollider NewBody(Node place)
    {
        var body = place.Add<BoxCollider>();
        (body.Size, body.Center, body.Enabled) = (_bodySize, _bodyCenter, false);
        return body;
    }
}
