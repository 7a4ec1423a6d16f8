namespace Mirevo.Client.Battle;

/// <summary>Arranges a board: alone in the middle, or beside those of the team. Parts a board doesn't have are left out.</summary>
public class BattleScenePerformer : Component
{
    [Authored] public SceneSettingRecorder? SceneSetting;
    [Authored] public Node? Obj_Light, Obj_FxPoint;

    /// <summary>What stands left and right of the board, where that of a team mate may lie, and the rim of the table around both.</summary>
    [Authored] public Node? Obj_Left, Obj_Right, Obj_Rim;

    /// <summary>Grounds that are only seen with a single board, or only in a team.</summary>
    [Authored] public MeshRenderer? Render_SingleScenePlane, Render_TeamScenePlane;

    [Authored] public MeshRenderer? Render_DecoratePlane;
    [Authored] public SceneConfigData SceneCfg = new();

    static readonly Vector3 _outOfSight = new(0, -50, 0);

    TeamSceneData[] _teamDatas = [];

    public SceneCreateData? CreateData { get; private set; }

    public void ApplyScene(SceneCreateData? createData)
    {
        if (createData == null)
            return;
        if (_teamDatas.Length == 0)
            InitData();
        CreateData = createData;
        if (createData.State == SceneCreateData.EState.Team)
        {
            if (GetTeamSceneData(createData.TeamPosId) is not { } place)
                return;
            Surround(isLeft: createData.TeamPosId == 0, isRight: createData.TeamPosId != 0, isRim: false);
            Arrange(place.OffsetPos, Render_TeamScenePlane, place.PlaneScale, place.ScenePlaneOffset,
                place.DecorateOffsetPos, place.EffectOffsetPos);
            Light(createData.IsLockArea, Math.Min(place.LightSetIndex, SceneSetting?.Configs.Length ?? 0));
        }
        else if (createData.State == SceneCreateData.EState.Single)
        {
            Surround(true, true, true);
            Arrange(SceneCfg.SingeInitOffsetPos, Render_SingleScenePlane, SceneCfg.PlaneScale, SceneCfg.SceneSinglePlaneOffset,
                SceneCfg.DecorateOffsetPos with { X = 0 }, default);
            Light(createData.IsLockArea, 0);
        }
    }

    public TeamSceneData? GetTeamSceneData(int teamPosId) => Array.Find(_teamDatas, place => place.TeamPosId == teamPosId);

    /// <summary>Boards lie in pairs that mirror each other. One of a pair is a little lower, so that their edges don't flicker.</summary>
    public void InitData()
    {
        _teamDatas = new TeamSceneData[SceneCfg.MaxScenePos];
        for (var i = 0; i < _teamDatas.Length; i++)
        {
            var isMirrored = i % 2 == 1;
            var side = new Vector3(isMirrored ? -1 : 1, 1, 1);
            var spaces = i == 0 ? 0 : isMirrored ? i + 2 : i + 1;
            _teamDatas[i] = new TeamSceneData
            {
                TeamPosId = i,
                LightSetIndex = i + 1,
                OffsetPos = SceneCfg.TeamInitOffsetPos + new Vector3(spaces * SceneCfg.PlaneSpace, isMirrored ? -.01f : 0, 0),
                PlaneScale = SceneCfg.PlaneScale * side,
                ScenePlaneOffset = SceneCfg.ScenePlaneOffset * side,
                DecorateOffsetPos = SceneCfg.DecorateOffsetPos * side,
                EffectOffsetPos = SceneCfg.EffectOffsetPos,
            };
        }
    }

    protected override void HookWake() => ApplyScene(new SceneCreateData());

    void Arrange(Vector3 place, MeshRenderer? plane, Vector3 planeScale, Vector3 planePlace, Vector3 decoratePlace, Vector3 effectPlace)
    {
        Node.LocalPosition = place;
        Render_SingleScenePlane?.Node.SetActive(plane == Render_SingleScenePlane);
        Render_TeamScenePlane?.Node.SetActive(plane == Render_TeamScenePlane);
        if (plane != null)
            (plane.Node.LocalScale, plane.Node.LocalPosition) = (planeScale, planePlace);
        if (Render_DecoratePlane != null)
            Render_DecoratePlane.Node.LocalPosition = decoratePlace;
        if (Obj_FxPoint != null)
            Obj_FxPoint.LocalPosition = effectPlace;
    }

    /// <summary>They are bones of a single shape, so they can't just be switched off.</summary>
    void Surround(bool isLeft, bool isRight, bool isRim)
    {
        Show(Obj_Left, isLeft);
        Show(Obj_Right, isRight);
        Show(Obj_Rim, isRim);

        static void Show(Node? bone, bool isShown)
        {
            if (bone != null)
                // A size of nothing isn't enough: outlines have a width even then.
                (bone.LocalScale, bone.LocalPosition) = isShown ? (Vector3.One, Vector3.Zero) : (Vector3.Zero, _outOfSight);
        }
    }

    void Light(bool isOn, int setting)
    {
        Obj_Light?.SetActive(isOn);
        if (isOn)
            SceneSetting?.Apply(setting);
    }
}
