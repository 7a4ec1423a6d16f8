namespace Mirevo.Client.Battle;

/// <summary>Lets a shot drift on for a moment after it has hit.</summary>
public class BulletPerformer : Component
{
    /// <summary>Seconds; 0 for shots that end at once.</summary>
    public float ExtAliveTime;

    /// <summary>Parts that vanish with the hit.</summary>
    public Node?[] ExtAliveHideNodes = [];

    Vector3 _speed;
    bool _isDrifting;

    /// <summary>Seconds that are left. Whoever let the shot go gives it back.</summary>
    public float currentExtTime { get; set; }

    /// <param name="speed">Per second.</param>
    public void OnDetachEntity(float speed)
    {
        if (ExtAliveTime <= 0)
            return;
        ShowParts(false);
        (_isDrifting, _speed, currentExtTime) = (true, Node.Forward * speed, ExtAliveTime);
    }

    /// <summary>Moves the shot until the routine is stopped.</summary>
    public System.Collections.IEnumerator DirMove(Vector3 speed)
    {
        while (true)
        {
            Node.LocalPosition += speed * Time.Delta;
            yield return null;
        }
    }

    protected override void HookEnable()
    {
        ShowParts(true);
        (_isDrifting, currentExtTime) = (false, ExtAliveTime);
    }

    protected override void HookUpdate()
    {
        if (!_isDrifting)
            return;
        currentExtTime -= Time.Delta;
        Node.LocalPosition += _speed * Time.Delta;
    }

    void ShowParts(bool isShown)
    {
        foreach (var part in ExtAliveHideNodes)
            part?.SetActive(isShown);
    }
}
