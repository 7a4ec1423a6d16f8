namespace Mirevo.Engine;

public sealed partial class Camera
{
    static readonly PropertyId depthTexture = "_DepthTex";

    readonly DrawView view = new();
    readonly List<IImageEffect> effects = [];
    readonly SceneryPicture scenery = new();

    /// <summary>Draws now, whether it is enabled or not. Its target stays the one that is drawn into until somebody sets another.</summary>
    public void Draw() => DrawInto(Target);

    /// <summary>Draws only some layers, all in one material and without light, air or effects.</summary>
    public void Draw(Target into, int layers, Material replacement)
    {
        if (!Gpu.IsOpen)
            return;
        Target.Use(into);
        Target.Clear(Color.Black);
        view.Begin(this, into.Width, into.Height, Matrix, Lighting.None);
        view.Replacement = replacement;
        DrawList.World.Draw(view, layers);
        view.Replacement = null;
    }

    /// <summary>It isn't seen for now, and its picture is large.</summary>
    internal void ForgetScenery() => scenery.Free();

    internal void DrawInto(Target? into)
    {
        if (!Gpu.IsOpen || viewport.Width <= 0 || viewport.Height <= 0)
            return;
        effects.Clear();
        Node.GetAll(effects);
        effects.RemoveAll(static effect => effect is Component { IsActive: false });
        if (effects.Count == 0)
        {
            DrawWorld(into);
            return;
        }
        var (width, height) = into == null ? (Screen.Width, Screen.Height) : (into.Width, into.Height);
        var picture = Target.Rent(width, height, depth: true);
        if (clear is CameraClear.DepthOnly or CameraClear.Nothing)
            Blit.Copy(into, picture);
        DrawWorld(picture);
        Shader.SetGlobal(depthTexture, picture.Depth);
        for (var i = 0; i < effects.Count; i++)
        {
            var last = i == effects.Count - 1;
            var next = last ? into : Target.Rent(width, height, depth: true);
            effects[i].Render(picture, next);
            Target.Return(picture);
            if (!last)
                picture = next!;
        }
    }

    void DrawWorld(Target? into)
    {
        var lighting = RenderSettings.Lighting;
        if (!orthographic)
            lighting = SunShadows.Draw(this, lighting);
        Target.Use(into);
        var (width, height) = into == null ? (Screen.Width, Screen.Height) : (into.Width, into.Height);
        var area = new Rect(viewport.Min * new Vector2(width, height), viewport.Size * new Vector2(width, height));
        Gpu.SetArea(area, clipped: viewport != new Rect(0, 0, 1, 1));
        view.Begin(this, (int)area.Width, (int)area.Height, Matrix, lighting);
        if (Gpu.IsSoftware && !orthographic && FillsTarget && into?.Depth != null && scenery.Follows(into))
        {
            RefreshScenery(area, into);
            scenery.CopyTo(into);
            Gpu.SkipRows(into.UnseenRows);
            var part = FigureLayer.Draw(view, layerMask, into, isLate: scenery.IsNew) ? DrawPart.AllButFigures : DrawPart.AllButScenery;
            Gpu.SkipRows(into.UnseenRows);
            DrawList.World.Draw(view, layerMask, part);
        }
        else
        {
            Empty();
            DrawList.World.Draw(view, layerMask);
        }
        Gpu.SetArea(new Rect(0, 0, width, height), clipped: false);
    }

    void RefreshScenery(Rect area, Target into)
    {
        var isNew = scenery.Begin(view, into, layerMask, background);
        if (!isNew && !scenery.BeginStrip())
            return;
        Empty();
        DrawList.World.Draw(view, layerMask, DrawPart.Scenery);
        if (isNew)
            return;
        scenery.TakeStrip();
        Gpu.SetArea(area, clipped: false);
    }

    void Empty()
    {
        if (clear == CameraClear.DepthOnly)
            Target.ClearDepth();
        if (clear is CameraClear.Color or CameraClear.Sky)
            Target.Clear(background);
        if (clear == CameraClear.Sky)
            Sky.Draw(view);
    }
}
