using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Something that is thrown from one figure to another, each time in a slightly different curve.</summary>
public partial class ParabolaMoveConfig : Component
{
    /// <summary>So slow that what lingers stays where it has hit.</summary>
    const float DriftSpeed = .0001f;

    public ParabolaMoveConfigData data = new();

    /// <summary>How many are thrown at once, and the seconds between them.</summary>
    public int fireCount = 1;
    public float minFireTime, maxFireTime;

    /// <summary>Names of the nodes from which and to which it flies. Empty for the figure itself.</summary>
    public string bindStartNode = "", bindTargetNode = "";

    /// <summary>Number of its flight.</summary>
    [NotAuthored] public int id = -1;

    BulletPerformer? _performer;

    /// <summary>The flight is over.</summary>
    public bool isComplete { get; private set; }

    /// <summary>It was let go after it had arrived.</summary>
    public bool isDeatch { get; private set; }

    /// <summary>Throws several, one after the other, and ends once nothing of them is left to see.</summary>
    public static IEnumerator StartMove(IReadOnlyList<ParabolaMoveConfig> nodes, Node? startRole, Node? targetRole)
    {
        foreach (var node in nodes)
            node.Node.SetActive(false);
        if (startRole == null || targetRole == null || nodes.Count == 0)
            yield break;
        var (start, target) = (startRole.Position, targetRole.Position);
        var pause = Wait.Seconds(Rand.Shared.Range(nodes[0].minFireTime, nodes[0].maxFireTime));
        foreach (var node in nodes)
        {
            node.StartMove(start, target);
            yield return pause;
        }
        while (IsBusy(nodes))
            yield return null;
    }

    /// <summary>Whether any of them still flies or lingers. Lets those go that have just arrived.</summary>
    public static bool IsBusy(IReadOnlyList<ParabolaMoveConfig> nodes)
    {
        var isBusy = false;
        foreach (var node in nodes)
        {
            if (node is { isComplete: true, isDeatch: true } && node.CheckExtTimeOver())
                continue;
            isBusy = true;
            if (node is { isComplete: true, isDeatch: false })
                node.DeatchEntity(DriftSpeed);
        }
        return isBusy;
    }

    public void StartMove(ActorModelBinder startRole, ActorModelBinder targetRole) =>
        StartMove((startRole.TryGetNode(bindStartNode) ?? startRole.Node).Position,
            (targetRole.TryGetNode(bindTargetNode) ?? targetRole.Node).Position);

    /// <summary>It appears with the next frame.</summary>
    public void StartMove(Vector3 startPosition, Vector3 targetPositoin)
    {
        StopMove();
        isComplete = isDeatch = false;
        ParabolaMoveSystem.s_instance?.AddToMove(this, startPosition, targetPositoin);
    }

    /// <summary>Ends the flight before its time.</summary>
    public void StopMove() => ParabolaMoveSystem.s_instance?._RemoveToMove(id);

    public void SetComplete() => isComplete = true;

    /// <param name="speed">With which it drifts on.</param>
    public void DeatchEntity(float speed)
    {
        _performer?.OnDetachEntity(speed);
        isDeatch = true;
    }

    public bool CheckExtTimeOver() => _performer is not { currentExtTime: > 0 };

    protected override void HookWake() => _performer = Get<BulletPerformer>();

    protected override void HookEnable()
    {
        isComplete = isDeatch = false;
        fireCount = Math.Max(1, fireCount);
        data.flyASpeed = Math.Max(0, data.flyASpeed);
        if (data.minInitSpeed < 0)
            data.minInitSpeed = .1f;
        if (data.minInitSpeed > data.maxInitSpeed)
            data.maxInitSpeed = data.minInitSpeed + .1f;
    }
}
