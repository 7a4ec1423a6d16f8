namespace Mirevo.Client.Lobby;

/// <summary>
/// Owns the 3D backdrop behind the lobby's screens and the figures of the player and team in it.
/// </summary>
[AutoCreateSingleton]
public partial class CitySceneManager : Singleton<CitySceneManager>
{
    const string ResourceConfig = "Scene/Templates/";
    const string OwnHall = "_Hall", BlurredHall = "_Hall_Fuzzy";
    const string BackdropCamera = "GeneralUIScene", MainCamera = "UIHallMain", GuestCamera = "UIHallMain2";

    /// <summary>Name of a full-screen picture that some backdrops contain.</summary>
    const string Picture = "ui_background";
    const float PictureDistance = 5;

    /// <summary>The current backdrop, named after its key.</summary>
    Node? _inst;

    static bool IsLobbyActive => HallState.IsInstanceActive;

    static Node Root => TemplateSingletonRoot.Instance.Root;

    static PlayerInfo Own => SelfPlayerInfo.PlayerInfo;

    public override void Initialize()
    {
        _playersModels = new CRoleObjectSceneHall?[GlobalConfig.Instance.modelPos.Count];
        _accessModels = new CRoleObjectEquipHall?[GlobalConfig.Instance.modelAccessPos.Count];
        ListenTo(Own);
        When(SelfPlayerInfo.LoginCallback, OnLogin);
        When(LogoutState.Emptying, DestroyInstance);
        When(BoardBackdrop.Changed, (scene, isLobby) => _ = isLobby ? CreatHallScene(scene) : CreatBattleScene(scene));
        When(TeamManager.Instance.RefreshTeamStatus, UpdateTeamInfo);
        When(TeamManager.Instance.RefreshTeamStatus, UpdateAccessModel);
        When(TeamManager.Instance.TeamMemberInfoChangeDlg, UpdateTeamMemberInfo);
        When(BagDataMgr.Instance.GoodsUsingDlg, UpdateGoodsUsingDlg);
        When(NoticeManager.Instance.DataHallModelChangeDlg, UpdateAccessModel);
        UpdateAccessModel();
    }

    public override void Uninitialize()
    {
        DestroyScene();
        DestroyAllAccessModels();
        DestoryAllPlayerModels();
        ListenTo(null);
    }

    /// <summary>Shows the backdrop of a lobby screen, at the start of the transition to it.</summary>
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
    /// <param name="showMainScene">True shows the figures like the main screen, false blurs the scene. Only for the local player.</param>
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

    /// <summary>Shows the backdrop of a key, unless it is already shown. If it doesn't exist, returns null and shows nothing.</summary>
    public Node? CreatHallScene(string sceneName)
    {
        if (_inst != null && _inst.Name == sceneName)
            return _inst;
        DestroyScene();
        _inst = SceneObjectPoolMgr.Alloc(sceneName.StartsWith(ResourceConfig, StringComparison.Ordinal)
            ? sceneName : ResourceConfig + sceneName, Root);
        if (_inst != null)
            _inst.Name = sceneName;
        MakeRoom();
        return _inst;
    }

    /// <summary>Like <see cref="CreatHallScene"/>, but for a board with a single player.</summary>
    public Node? CreatBattleScene(string sceneName)
    {
        var old = _inst;
        if (CreatHallScene(sceneName) is not { } scene || ReferenceEquals(scene, old))
            return _inst;
        scene.Position = Vector3.Zero;
        scene.Get<BattleScenePerformer>()?.ApplyScene(new SceneCreateData());
        return scene;
    }

    public void DestroyScene()
    {
        _inst.DestroyNow();
        _inst = null;
    }

    /// <summary>Call when the player has chosen another board.</summary>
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
        if (_inst?.Get<UILink>()?.Get(Picture) is { } picture && CityRoleCamera.Instance?.GetCameraByName(BackdropCamera) is { } camera)
            Utility.AdaptiveFullScreenScale3D(camera, picture, true, PictureDistance);
    }
}
