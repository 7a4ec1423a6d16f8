namespace Mirevo.Engine;

public sealed partial class Camera
{
    static readonly PropertyId _depthTexture = "_DepthTex";

    readonly DrawView _view = new();
    readonly List<IImageEffect> _effects = [];
    readonly SceneryPicture _scenery = new();

    /// <summary>Draws now, whether it is enabled or not. Its target stays the one that is drawn into until somebody sets another.</summary>
    public void Draw() => DrawInto(Target);

    /// <summary>Draws only some layers, all in one material and without light, air or effects.</summary>
    public void Draw(Target into, int layers, Material replacement)
    {
        if (!Gpu.IsOpen)
            return;
        Target.Use(into);
        Target.Clear(Color.Black);
        _view.Begin(this, into.Width, into.Height, Matrix, Lighting.None);
        _view.Replacement = replacement;
        DrawList.World.Draw(_view, layers);
        _view.Replacement = null;
    }

    /// <summary>It isn't seen for now, and its picture is large.</summary>
    internal void ForgetScenery() => _scenery.Free();

    internal void DrawInto(Target? into)
    {
        if (!Gpu.IsOpen || _viewport.Width <= 0 || _viewport.Height <= 0)
            return;
        _effects.Clear();
        Node.GetAll(_effects);
        _effects.RemoveAll(static effect => effect is Component { IsActive: false });
        if (_effects.Count == 0)
        {
            DrawWorld(into);
            return;
        }
        var (width, height) = into == null ? (Screen.Width, Screen.Height) : (into.Width, into.Height);
        var picture = Target.Rent(width, height, depth: true);
        if (_clear is CameraClear.DepthOnly or CameraClear.Nothing)
            Blit.Copy(into, picture);
        DrawWorld(picture);
        Shader.SetGlobal(_depthTexture, picture.Depth);
        for (var i = 0; i < _effects.Count; i++)
        {
            var last = i == _effects.Count - 1;
            var next = last ? into : Target.Rent(width, height, depth: true);
            _effects[i].Render(picture, next);
            Target.Return(picture);
            if (!last)
                picture = next!;
        }
    }

    void DrawWorld(Target? into)
    {
        var lighting = RenderSettings.Lighting;
        if (!_orthographic)
            lighting = SunShadows.Draw(this, lighting);
        Target.Use(into);
        var (width, height) = into == null ? (Screen.Width, Screen.Height) : (into.Width, into.Height);
        var area = new Rect(_viewport.Min * new Vector2(width, height), _viewport.Size * new Vector2(width, height));
        Gpu.SetArea(area, clipped: _viewport != new Rect(0, 0, 1, 1));
        _view.Begin(this, (int)area.Width, (int)area.Height, Matrix, lighting);
        if (Gpu.IsSoftware && !_orthographic && FillsTarget && into?.Depth != null && _scenery.Follows(into))
        {
            RefreshScenery(area, into);
            _scenery.CopyTo(into);
            Gpu.SkipRows(into.UnseenRows);
            var part = FigureLayer.Draw(_view, _layerMask, into, isLate: _scenery.IsNew) ? DrawPart.AllButFigures : DrawPart.AllButScenery;
            Gpu.SkipRows(into.UnseenRows);
            DrawList.World.Draw(_view, _layerMask, part);
        }
        else
        {
            Empty();
            DrawList.World.Draw(_view, _layerMask);
        }
        Gpu.SetArea(new Rect(0, 0, width, height), clipped: false);
    }

    void RefreshScenery(Rect area, Target into)
    {
        var isNew = _scenery.Begin(_view, into, _layerMask, _background);
        if (!isNew && !_scenery.BeginStrip())
            return;
        Empty();
        DrawList.World.Draw(_view, _layerMask, DrawPart.Scenery);
        if (isNew)
            return;
        _scenery.TakeStrip();
        Gpu.SetArea(area, clipped: false);
    }

    void Empty()
    {
        if (_clear == CameraClear.DepthOnly)
            Target.ClearDepth();
        if (_clear is CameraClear.Color or CameraClear.Sky)
            Target.Clear(_background);
        if (_clear == CameraClear.Sky)
            Sky.Draw(_view);
    }
}
