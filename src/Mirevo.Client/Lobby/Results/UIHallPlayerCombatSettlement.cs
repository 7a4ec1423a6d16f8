/*
 * Lists a player's latest matches in a scroll view, or says why the list is empty. InitUI keeps
 * the player, asks PvpStatusManager to load the data if the viewer may look, and fills at once
 * with whatever is there; OnPvpDataDlg then runs Fill again. Fill reads the permission and the
 * matches anew on each run, so it can be repeated, and it does nothing before a player is set.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A player's latest matches. Each can be opened again.</summary>
[ResourceConfig(resKey)]
public class UIHallPlayerCombatSettlement : UIAttach
{
    public const string resKey = "UI/Templates/Hall/CombatSettlement/UIHallPlayerCombatSettlement";

    public ScrollViewFiller Matches;
    public Node Row, goNothing;
    public Text textNothingDes;

    PlayerInfo? _player;

    public override uint param => AttachTab.UIHallPlayerCombatSettlement;

    /// <summary>The player decides who may see them.</summary>
    bool MayLook => _player != null && (SelfPlayerInfo.IsSelf(_player.UserId) || _player.permission.ShowPvpHistory switch
    {
        HISTORYPVPSHOWPERMISSION.ShowpermissionAll => true,
        HISTORYPVPSHOWPERMISSION.ShowpermissionFans => IsFriend(FRIENDTYPE.FollowEachOther) || IsFriend(FRIENDTYPE.ThirdParty),
        _ => false,
    });

    public static UIHallPlayerCombatSettlement? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallPlayerCombatSettlement;

    public override void OnTemplateWake() => Row.SetActive(false);

    public override void InitUI(object? arg = null)
    {
        if (arg is not PlayerInfo player)
            return;
        _player = player;
        if (MayLook)
            PvpStatusManager.Instance.LoadPvpCombatSettlement(player);
        Fill();
    }

    protected override void HookEnable() => When(PvpStatusManager.Instance.OnPvpDataDlg, Fill);

    protected override void HookDisable() => UIPopupTipsExt.Hide();

    /// <summary>
    /// Needs _player, which MayLook has tested for null before it asks here.
    /// </summary>
    bool IsFriend(FRIENDTYPE type) => FriendsDataMgr.Instance.CheckFriendStatuByIdByType(_player!.UserId, type);

    void Fill()
    {
        if (_player == null)
            return;
        var mayLook = MayLook;
        var isIncomplete = PvpStatusManager.Instance.IsIncomplete(_player);
        // Without permission the list is empty, so rows filled earlier go away too.
        var matches = mayLook ? PvpStatusManager.Instance.GetHistoryPvpDataByPlayer(_player) : [];
        (Matches.Template, Matches.ItemsParams) = (Row, matches);
        Matches.RefreshItems();
        // While they are loaded nothing is said yet.
        goNothing.SetActive(matches.Count == 0 && (!mayLook || isIncomplete || _player.historyPvp.Count == 0));
        // Permission is tested first, so a hidden history is never described as not loaded. With
        // permission, nothing incomplete, 3 entries in historyPvp and no match here yet, goNothing
        // stays off and this text is unseen.
        textNothingDes.Content = Localization.GetText(!mayLook ? "MainPlayer_14" : isIncomplete ? "MainPlayer_NotLoaded" : "MainPlayer_17");
    }
}
