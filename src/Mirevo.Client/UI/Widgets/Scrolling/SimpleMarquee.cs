namespace Mirevo.Client.UI;

/// <summary>Moves its node at a constant speed and starts over when it reaches the left.</summary>
public class SimpleMarquee : Component
{
    /// <summary>Units per second.</summary>
    public Vector3 _Speed;

    public float _StartPoint = 400, _EndPoint = -400;

    protected override void HookUpdate()
    {
        var place = Node.LocalPosition + _Speed * Time.Delta;
        Node.LocalPosition = place.X <= _EndPoint ? place with { X = _StartPoint } : place;
    }
}
