using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Flies from one place to another above the windows, and returns to its pool by itself.</summary>
public class FXMoveTrail : Component
{
    const float WaitTime = .1f, OwnFlightTime = 1.5f;

    /// <summary>Seconds from the start until it is over.</summary>
    public float Duartion = 5;

    /// <summary>Start and end, for the animation.</summary>
    public Node[] MovePoins = [];

    /// <summary>Flies. Effects without one fly by themselves.</summary>
    [Optional] public Animator? Anim;

    float _curTime;
    Action? _overCallback;
    bool _isRun;

    /// <param name="path">Key of its template.</param>
    /// <param name="overCallback">Called when it is over.</param>
    public static void Create(string path, Node parent, Vector3 bornPos, Vector3 endPos, Action? overCallback) =>
        Create<FXMoveTrail>(path, parent, bornPos, endPos, overCallback);

    /// <inheritdoc cref="Create(string, Node, Vector3, Vector3, Action)"/>
    public static void Create<T>(Node parent, Vector3 bornPos, Vector3 endPos, Action? overCallback) where T : FXMoveTrail, new() =>
        Create<T>(ResourceConfigAttribute.GetResouceKey<T>() ?? "", parent, bornPos, endPos, overCallback);

    public void Install(Vector3 bornPos, Vector3 endPos, Action? overCallback)
    {
        Fresh(bornPos, endPos);
        _overCallback = overCallback;
    }

    /// <summary>Starts anew.</summary>
    public void Fresh(Vector3 bornPos, Vector3 endPos)
    {
        (_isRun, _curTime) = (false, 0); // it may have been put away before its end
        Anim?.Node.SetActive(false);
        Node.SetActive(true);
        if (Anim == null)
        {
            Node.Position = bornPos;
            Get<Particles>()?.Clear(); // it has begun with its node, too early
        }
        else
            Anim.Node.Position = bornPos;
        FreshPos(bornPos, endPos);
        StartRoutine(Begin());
    }

    public void FreshPos(Vector3 bornPos, Vector3 endPos)
    {
        if (MovePoins.Length > 1)
            (MovePoins[0].Position, MovePoins[1].Position) = (bornPos, endPos);
        if (Anim == null && Get<Particles>() is { } flight)
            flight.FarEnd = endPos;
    }

    public void Recycle()
    {
        _isRun = false;
        SceneObjectPoolMgr.Recycle(Node);
        var callback = _overCallback;
        _overCallback = null;
        callback?.Invoke();
    }

    protected override void HookUpdate()
    {
        if (_isRun && (_curTime += Time.Delta) > Duartion)
            Recycle();
    }

    static void Create<T>(string path, Node parent, Vector3 bornPos, Vector3 endPos, Action? overCallback) where T : FXMoveTrail, new()
    {
        if (SceneObjectPoolMgr.Alloc(path) is not { } node)
            return;
        var trail = node.Get<T>() ?? AddTo<T>(node);
        Utility.ResetTransfrom(node, parent);
        trail.Install(bornPos, endPos, overCallback);
    }

    static T AddTo<T>(Node effect) where T : FXMoveTrail, new()
    {
        var trail = effect.Add<T>();
        trail.Duartion = OwnFlightTime;
        return trail;
    }

    IEnumerator Begin()
    {
        yield return Wait.Seconds(WaitTime);
        _isRun = true;
        if (Anim != null)
            Anim.Node.SetActive(true);
        else
            Get<Particles>()?.Play();
    }
}
