namespace Mirevo.Client.Lobby;

/// <summary>
/// The 3D scene behind the lobby's screens, one at a time, and the figures of the player and the team that stand in it. It owns both.
/// </summary>
[AutoCreateSingleton]
public partial class CitySceneManager : Singleton<CitySceneManager>
{
    const string ResourceConfig = "Scene/Templates/";
    const string OwnHall = "_Hall", BlurredHall = "_Hall_Fuzzy";
    const string BackdropCamera = "GeneralUIScene", MainCamera = "UIHallMain", GuestCamera = "UIHallMain2";

    /// <summary>A picture that belongs to a backdrop and fills the screen behind everything.</summary>
    const string Picture = "ui_background";
    const float PictureDistance = 5;

    /// <summary>The backdrop, named after its key.</summary>
    Node? inst;

    static bool IsLobbyActive => HallState.IsInstanceActive;

    static Node Root => TemplateSingletonRoot.Instance.Root;

    static PlayerInfo Own => SelfPlayerInfo.PlayerInfo;

    public override void Initialize()
    {
        _playersModels = new CRoleObjectSceneHall?[GlobalConfig.Instance.modelPos.Count];
        _accessModels = new CRoleObjectEquipHall?[GlobalConfig.Instance.modelAccessPos.Count];
        ListenTo(Own);
        SelfPlayerInfo.LoginCallback += OnLogin;
        TeamManager.Instance.RefreshTeamStatus += UpdateTeamInfo;
        TeamManager.Instance.RefreshTeamStatus += UpdateAccessModel;
        TeamManager.Instance.TeamMemberInfoChangeDlg += UpdateTeamMemberInfo;
        BagDataMgr.Instance.GoodsUsingDlg += UpdateGoodsUsingDlg;
        NoticeManager.Instance.DataHallModelChangeDlg += UpdateAccessModel;
        UpdateAccessModel();
    }

    public override void Uninitialize()
    {
        DestroyScene();
        DestroyAllAccessModels();
        DestoryAllPlayerModels();
        ListenTo(null);
        SelfPlayerInfo.LoginCallback -= OnLogin;
        TeamManager.Instance.RefreshTeamStatus -= UpdateTeamInfo;
        TeamManager.Instance.RefreshTeamStatus -= UpdateAccessModel;
        TeamManager.Instance.TeamMemberInfoChangeDlg -= UpdateTeamMemberInfo;
        BagDataMgr.Instance.GoodsUsingDlg -= UpdateGoodsUsingDlg;
        NoticeManager.Instance.DataHallModelChangeDlg -= UpdateAccessModel;
    }

    /// <summary>Gives a screen of the lobby its backdrop, at the beginning of the way there.</summary>
    /// <param name="hallName">Name of its state.</param>
    public void SwitchScene(string hallName, eFsmStateChange _stateChange)
    {
        if (_stateChange != eFsmStateChange.BeginChange || Backdrops.Stays(hallName))
            return;
        var (key, fallback) = Backdrops.For(hallName);
        var scene = key == null ? null : CreatHallScene(key);
        if (scene == null && fallback != null)
            scene = CreatHallScene(fallback);
        if (scene == null)
        {
            SetSceneUIBgByPlayerInfo(Own, showMainScene: false);
            return;
        }
        CityRoleCamera.Instance?.SetCameraStatByName(BackdropCamera, true);
        FitPicture();
    }

    /// <summary>Shows a player's own scene.</summary>
    /// <param name="showMainScene">With the figures, as the main screen does; otherwise blurred. Counts for this client's player only.</param>
    public void SetSceneUIBgByPlayerInfo(PlayerInfo? player, bool showMainScene)
    {
        if (player == null)
            return;
        if (!SelfPlayerInfo.IsSelf(player.UserId))
        {
            CreatHallScene(player.SceneName + OwnHall);
            ShowWith(GuestCamera);
        }
        else if (showMainScene)
        {
            UpdateTeamInfo();
            CreatHallScene(player.SceneName + OwnHall);
            ShowWith(MainCamera);
        }
        else
        {
            CreatHallScene(player.SceneName + BlurredHall);
            CityRoleCamera.Instance?.SetCameraStatByName(BackdropCamera, true);
            FitPicture();
        }
    }

    /// <summary>The backdrop of a key, which stays if it is there already. Null when there is none: then nothing is there.</summary>
    public Node? CreatHallScene(string sceneName)
    {
        if (inst != null && inst.Name == sceneName)
            return inst;
        DestroyScene();
        inst = SceneObjectPoolMgr.Alloc(sceneName.StartsWith(ResourceConfig, StringComparison.Ordinal) ? sceneName : ResourceConfig + sceneName, Root);
        if (inst != null)
            inst.Name = sceneName;
        return inst;
    }

    /// <summary>The same for a board, laid out for one player.</summary>
    public Node? CreatBattleScene(string sceneName)
    {
        var old = inst;
        if (CreatHallScene(sceneName) is not { } scene || ReferenceEquals(scene, old))
            return inst;
        scene.Position = Vector3.Zero;
        scene.Get<BattleScenePerformer>()?.ApplyScene(new SceneCreateData());
        return scene;
    }

    public void DestroyScene()
    {
        inst.DestroyNow();
        inst = null;
    }

    /// <summary>The player has chosen another board.</summary>
    public void UpdateSceneChange()
    {
        if (!IsLobbyActive || !HallMainState.IsInstanceActive && !HallBagState.IsInstanceActive)
            return;
        CreatHallScene(Own.SceneName + BlurredHall);
        FitPicture();
    }

    static void ShowWith(string camera)
    {
        CityRoleCamera.Instance?.SetCameraStatByName(BackdropCamera, true);
        CityRoleCamera.Instance?.SetCameraStatByName(camera, true);
    }

    void FitPicture()
    {
        if (inst?.Get<UILink>()?.Get(Picture) is { } picture && CityRoleCamera.Instance?.GetCameraByName(BackdropCamera) is { } camera)
            Utility.AdaptiveFullScreenScale3D(camera, picture, true, PictureDistance);
    }
}
