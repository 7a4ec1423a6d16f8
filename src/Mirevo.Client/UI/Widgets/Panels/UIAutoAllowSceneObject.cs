namespace Mirevo.Client.UI;

/// <summary>Shows a pooled scene object, such as an effect, in a window.</summary>
public class UIAutoAllowSceneObject : Component
{
    /// <summary>Resource key of the object. Shows nothing if empty.</summary>
    public string ResPath = "";

    /// <summary>Layer of the object.</summary>
    public string Layer = "UI";

    /// <summary>Defaults to this node.</summary>
    [Optional] public Node? AttachPoint;

    Node? _obj;
    int _cacheLayer;

    public Node? Obj => _obj;

    protected override void HookWake()
    {
        if (string.IsNullOrEmpty(ResPath))
            return;
        if (AttachPoint == null)
            AttachPoint = Node;
        _obj = SceneObjectPoolMgr.Alloc(ResPath, AttachPoint);
        if (_obj == null)
            return;
        _cacheLayer = _obj.Layer;
        _obj.SetLayerSimple(Layers.Named(Layer));
    }

    protected override void HookDestroy()
    {
        if (_obj == null)
            return;
        _obj.SetLayerSimple(_cacheLayer);
        SceneObjectPoolMgr.Recycle(ref _obj);
    }
}
