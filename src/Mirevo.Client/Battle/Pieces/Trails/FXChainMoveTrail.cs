using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Bursts on a piece, flies from there to a control and bursts again.</summary>
public class FXChainMoveTrail : FXMoveTrail
{
    /// <summary>Keys of the three effects; those without a key are left out.</summary>
    public string BornEffectPath = "", MoveEffectPath = "", EndEffectPath = "";

    /// <summary>Where the flight is shown.</summary>
    [Optional] public Node? MoveEffectContent;

    public float BornWaitTime = .3f, MoveTime = .5f, EndWaitTime = .5f;

    Node? _shown;

    public void Play(Node startPoint, Node endPoint) => StartRoutine(Run(startPoint, endPoint));

    protected override void HookDisable() => Show(null, null);

    IEnumerator Run(Node startPoint, Node endPoint)
    {
        var (screen, content) = (BattleCamera.Instance.Cam.WorldToScreen(startPoint.Position), MoveEffectContent ?? Node);
        if (Anim == null)
            Get<Particles>()?.Clear(); // it begins with the flight
        Show(BornEffectPath, startPoint);
        yield return Wait.Seconds(BornWaitTime);
        Show(MoveEffectPath, content);
        var from = UISystem.Instance.Camera_.ScreenToWorld(screen);
        Fresh(from, endPoint.Position);
        for (var time = 0f; time <= MoveTime; time += Time.Delta)
        {
            if (!endPoint.IsDestroyed)
                FreshPos(from, endPoint.Position);
            yield return null;
        }
        Show(EndEffectPath, content);
        yield return Wait.Seconds(EndWaitTime);
        Show(null, null);
    }

    /// <summary>Only one of its effects is there at a time.</summary>
    void Show(string? effect, Node? parent)
    {
        SceneObjectPoolMgr.Recycle(ref _shown);
        if (!string.IsNullOrEmpty(effect))
            _shown = SceneObjectPoolMgr.Alloc(effect, parent);
    }
}
