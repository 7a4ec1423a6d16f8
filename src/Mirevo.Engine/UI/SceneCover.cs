namespace Mirevo.Engine;

/// <summary>
/// Says that the picture of its control has no clear parts below its upper border. Where it fills the lower end of the screen, nobody sees
/// the scene, and without a graphics card it is worth not to draw it there.
/// </summary>
public sealed class SceneCover : Component
{
    static readonly List<SceneCover> _all = [];

    /// <summary>Rows of the window that hide the scene, from the lowest one on.</summary>
    internal static int Rows
    {
        get
        {
            var rows = 0;
            foreach (var cover in _all)
                rows = Math.Max(rows, cover.OwnRows);
            return rows;
        }
    }

    int OwnRows
    {
        get
        {
            if (Get<Image>() is not { IsActive: true, Color.A: 1, Tint.A: 1, Canvas: { } canvas,
                ActiveSprite: null or { IsDestroyed: false } } image)
                return 0;
            if (canvas.EventCamera?.Target != null || CanvasGroup.AlphaOf(Node) < 1)
                return 0;
            var rect = RectNode.Rect;
            var low = canvas.WorldToScreen(Node.PointToWorld(new Vector3(rect.Min, 0)));
            var high = canvas.WorldToScreen(Node.PointToWorld(new Vector3(rect.Right, rect.Top - (image.ActiveSprite?.Border.W ?? 0), 0)));
            return low.X < 1 && low.Y < 1 && high.X > Screen.Width - 1 ? Math.Clamp((int)high.Y, 0, Screen.Height) : 0;
        }
    }

    protected override void HookEnable() => _all.Add(this);

    protected override void HookDisable() => _all.Remove(this);
}
