namespace Mirevo.Client.Battle;

/// <summary>What can be pressed on the board that is being watched: its cells, and the places of benches.</summary>
[ResourceConfig("Common/Templates/SceneTemplatesArea")]
public partial class SceneTemplatesArea : TemplateSingleton<SceneTemplatesArea>, IEventHandler<PlayerSwitchEvent>
{
    const string TeamScene = "Effect/Templates/Common:Common_Scene_2v2";

    static readonly Vector3 _teamScenePlace = new(5.67f, 0, 0);

    public Node BattleAreaPoint;

    /// <summary>Holds the bench of the team mate.</summary>
    public Node HandAreaPoint;

    /// <summary>Moves to the board that is being watched.</summary>
    public Node LockPlayerAreaPoint;

    /// <summary>Their children are the places, in order.</summary>
    public Node HandAreaContent, ShareAreaContent, GiveAreaContent;

    [Optional] public Animator? Anim_SceneMask;

    /// <summary>Ground on which ways are looked for.</summary>
    public NavMeshBake NavMesh;

    /// <summary>Shows where pieces can't be put while one is dragged.</summary>
    [Optional] public Node? Fx_NoSelectArea;

    /// <summary>Warns of more pieces than the level allows.</summary>
    [Optional] public Node? Fx_OverMaxCheess;

    Node? _teamSceneEffectTemplate;

    public List<Node> HandObjs { get; private set; } = [];

    /// <summary>The bench of the team mate. Null in matches without teams.</summary>
    public Node? TeammateHandContent { get; private set; }

    /// <summary>Places beside the boards for what team mates lend each other.</summary>
    public List<Node> ShareObjs { get; private set; } = [];

    public List<Node> GiveObjs { get; private set; } = [];

    public void Install()
    {
        RebuildAreaCollider(-1);
        if (BattleLogicHelper.CreateInfo?.Mode != BattleMode.MirevoTeam || _teamSceneEffectTemplate != null)
            return;
        _teamSceneEffectTemplate = SceneObjectPoolMgr.Alloc(TeamScene, Node);
        if (_teamSceneEffectTemplate != null)
            _teamSceneEffectTemplate.Position = _teamScenePlace;
    }

    public void CreateHandArea() => HandObjs = [.. HandAreaContent.Children];

    /// <summary>A second bench for the team mate, who has the other board.</summary>
    public void CreateTeamHandArea() => TeammateHandContent = HandAreaContent.Copy(HandAreaPoint);

    public void CreateShareArea() => ShareObjs = [.. ShareAreaContent.Children];

    public void CreateGiveArea()
    {
        GiveAreaContent.SetActive(true);
        GiveObjs = [.. GiveAreaContent.Children];
    }

    public void ShowOverMaxCheess(bool bShow) => Fx_OverMaxCheess?.SetActive(bShow);

    public void SetNoSelectTipActive(bool active) => Fx_NoSelectArea?.SetActive(active);

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock)
            LockPlayerAreaPoint.Position = BattleWorld.instance!.battleClientData.OffsetOf((int)eventData.Id);
    }

    protected override void Initialize()
    {
        SetNoSelectTipActive(false);
        ShowOverMaxCheess(false);
        Node.ResetTransfrom(null);
        NavMesh.Bake();
        AtEnd(BattleLogicHelper.EventQueue.Begin(this));
    }

    protected override void Uninitialize()
    {
        if (_teamSceneEffectTemplate != null)
            SceneObjectPoolMgr.Recycle(_teamSceneEffectTemplate);
    }
}
