namespace Mirevo.Client.Lobby;

/// <summary>Follows a finger that turns or zooms the lobby's camera. Only starts after a moment, and only on figures.</summary>
public class InputInfo
{
    const float _LongTimeTriggerIntervel = .1f;
    const float Reach = 1_000_000;

    /// <summary>Where the finger is and where it was, in pixels.</summary>
    public Vector2 startMousePosition, lastMousePosition;

    /// <summary>The last movement, from the new position to the old one.</summary>
    public Vector2 changePosition;

    /// <summary>Game time at which the movement starts to count. Null if it never does.</summary>
    double? _timePressTrig;

    public void InputStart(Vector2 inputpos)
    {
        startMousePosition = lastMousePosition = inputpos;
        _timePressTrig = IsOverControl(inputpos) ? null : Time.Now + _LongTimeTriggerIntervel;
    }

    public void InputChange(Camera? camera, Vector2 inputpos)
    {
        changePosition = Vector2.Zero;
        if (camera == null || !(Time.Now > _timePressTrig) || !IsOnFigure(camera, inputpos))
            return;
        (lastMousePosition, startMousePosition) = (startMousePosition, inputpos);
        changePosition = lastMousePosition - startMousePosition;
    }

    public void InputEnd()
    {
        _timePressTrig = null;
        startMousePosition = lastMousePosition = Vector2.Zero;
    }

    /// <summary>Positive if two fingers move apart.</summary>
    public float GetDistanceChange(InputInfo other) =>
        Vector2.Distance(startMousePosition, other.startMousePosition) - Vector2.Distance(lastMousePosition, other.lastMousePosition);

    public static bool IsOverControl(Vector2 place)
    {
        var hits = new List<HitResult>();
        EventSystem.RaycastAll(place, hits);
        return hits.Count > 0 || UISystem.IsPointerOverSceneObject;
    }

    static bool IsOnFigure(Camera camera, Vector2 place) =>
        Collider.RayCast(camera.Ray(place), Reach, Layers.Mask("MainScene", "UIChess")) is { } hit
        && CBaseObjectDict.Get(hit.Node) is CRoleObjectIDrop { disposed: false };
}
