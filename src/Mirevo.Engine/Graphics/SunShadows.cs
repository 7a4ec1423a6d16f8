namespace Mirevo.Engine;

/// <summary>What the sun sees around the point that a camera looks at. Only graphics cards have time for it.</summary>
static class SunShadows
{
    const float Far = 30;

    static readonly DrawView _view = new();
    static Target? _map;
    static Material? _material;

    /// <summary>Draws the map and gives back a light with shadows in it.</summary>
    public static Lighting Draw(Camera camera, Lighting lighting)
    {
        var side = Quality.ShadowMapSide;
        if (side == 0 || lighting.Sun == default)
            return lighting with { SunMap = null };
        if (_map == null || _map.Width != side)
        {
            _map.DestroyNow();
            _map = new Target(side, side) { Name = "sun" };
        }
        var reach = RenderSettings.ShadowReach;
        var toLight = ToLight(lighting.Direction, MiddleOf(camera), reach);
        Target.Use(_map);
        Target.Clear(Color.White);
        _view.Begin(null, side, side, toLight, Lighting.None);
        _view.Replacement = _material ??= new Material(ShaderList.Shadow);
        DrawList.World.Draw(_view, camera.LayerMask, DrawPart.Shadows);
        return lighting with { SunMap = _map.Depth, SunMatrix = toLight };
    }

    /// <summary>The middle of the scene it stands in, else where it looks at the ground.</summary>
    static Vector3 MiddleOf(Camera camera)
    {
        if (SceneAir.NearestTo(camera.Node.Position) is { } air)
            return air.Node.Position;
        var ray = new Ray(camera.Node.Position, camera.Node.Forward);
        var distance = ray.ToPlane(Vector3.Zero, Vector3.UnitY) is { } found and < 100 ? found : 5;
        var point = ray.At(distance);
        return new Vector3(MathF.Round(point.X), 0, MathF.Round(point.Z)); // whole steps: shadows must not tremble
    }

    static Matrix4x4 ToLight(Vector3 towardsSun, Vector3 middle, float reach)
    {
        var forward = -Vector3.Normalize(towardsSun);
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(forward.Y) > .99f ? Vector3.UnitZ : Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);
        var eye = middle - forward * (Far / 2);
        var look = new Matrix4x4(
            right.X, up.X, -forward.X, 0,
            right.Y, up.Y, -forward.Y, 0,
            right.Z, up.Z, -forward.Z, 0,
            -Vector3.Dot(right, eye), -Vector3.Dot(up, eye), Vector3.Dot(forward, eye), 1);
        return look * new Matrix4x4(1 / reach, 0, 0, 0, 0, 1 / reach, 0, 0, 0, 0, -2 / Far, 0, 0, 0, -1, 1);
    }
}
