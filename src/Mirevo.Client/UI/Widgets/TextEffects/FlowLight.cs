/*
 * Puts its own flow light material on the node's graphic while enabled and clears the graphic's
 * material when disabled. Param holds the settings, and RefreshParam copies them to the material.
 * The material is created on the first successful enable, reused later and destroyed with the
 * component.
 */
namespace Mirevo.Client.UI;

/// <summary>Moves a band of light across the control on this node.</summary>
public class FlowLight : Component
{
    const string ShaderName = "UI/FlowLight";

    static readonly PropertyId _color = "_Color", _angle = "_LightRad", _width = "_LightWidth",
        _speed = "_FlowSpeed", _interval = "_FlowItvl";

    public FlowLightParam Param = FlowLightParam.Default;

    Material? _mat;
    Graphic? _graphic;

    public void SetParam(FlowLightParam p)
    {
        // After writing to Param directly, call RefreshParam, because passing the same values here
        // does nothing.
        if (p == Param)
            return;
        Param = p;
        RefreshParam();
    }

    public void RefreshParam()
    {
        // Settings made before the material exists stay in Param until HookEnable applies them.
        if (_mat == null)
            return;
        _mat.Set(_color, Param.LightColor);
        // The shader property takes radians: 50 degrees becomes about 0.873.
        _mat.Set(_angle, float.DegreesToRadians(Param.LightAngle));
        _mat.Set(_width, Param.LightWidth);
        _mat.Set(_speed, Param.FlowSpeed);
        _mat.Set(_interval, Param.FlowItvl);
        _mat.SetKeyword("USE_COLOR_TRANSFORM", Param.UseColorTransform);
        _graphic?.MarkMaterial();
    }

    protected override void HookWake() => _graphic = Get<Graphic>();

    protected override void HookEnable()
    {
        if (_graphic == null || ShaderLab.Find(ShaderName) is not { } shader)
            return;
        if (_mat == null)
            _mat = new Material(shader);
        _graphic.Material = _mat;
        RefreshParam();
    }

    protected override void HookDisable()
    {
        if (_graphic != null)
            _graphic.Material = null;
    }

    protected override void HookDestroy() => Utility.SafeDestroy(_mat);
}
