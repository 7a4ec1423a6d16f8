namespace Mirevo.Client.Battle;

/// <summary>Base of marks that stand on several things at once. Only as many are made as are needed.</summary>
public abstract class GuideMarks : Component
{
    public Vector3 OffsetPos;

    /// <summary>Pattern of the marks.</summary>
    [Authored] Node _hightLightObj;

    readonly List<Node> _cacheObjs = [];
    int _used;

    protected override void HookEnable() => Fresh();

    protected override void HookLateUpdate() => Fresh();

    protected override void HookDisable()
    {
        foreach (var mark in _cacheObjs)
            mark.DestroyNow();
        _cacheObjs.Clear();
    }

    /// <summary>Calls <see cref="Mark"/> for each thing.</summary>
    protected abstract void MarkAll();

    protected void Mark(Node target)
    {
        if (_used == _cacheObjs.Count)
        {
            var made = _hightLightObj.Copy(Node);
            made.ResetTransfrom(Node);
            _cacheObjs.Add(made);
        }
        var mark = _cacheObjs[_used++];
        mark.SetActive(true);
        mark.Position = target.Position + OffsetPos * mark.Scale;
    }

    protected void Fresh()
    {
        _used = 0;
        MarkAll();
        for (var i = _used; i < _cacheObjs.Count; i++)
            _cacheObjs[i].SetActive(false);
    }
}
