using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>
/// The player is out, or the match is over. In the first case closing it leaves the player watching, else it leads to the lobby.
/// </summary>
[ResourceConfig("UI/Templates/Battle/BattleEnd/UIBattlePlayerFinish"), Until(Stay.Battle)]
public class UIBattlePlayerFinish : UIMenu<UIBattlePlayerFinish>
{
    const float MusicFade = .5f, MusicVolume = 1, ColourTime = .8f;

    /// <summary>The player is out.</summary>
    public Node ObjSelfFinish;
    public Text Text_SelfFinishRank;
    public Node FX_Finish;

    /// <summary>The match is over.</summary>
    public Node ObjAllFinish;
    public Text Text_Rank;

    /// <summary>The match is over, and the player was good.</summary>
    public Node ObjWinAllFinish;
    public Text Text_WinnerName, txtFlaunt;
    public Button btnFlaunt;

    /// <summary>The tutorial is over, and what comes on top if the player was good.</summary>
    public Node GuideFinish, GuideWin;

    bool _isLeaveView;
    uint _soundHandle;
    PvpCombatSettlement? _result;

    /// <summary>The player is out while others go on.</summary>
    /// <param name="rank">0 for the winner.</param>
    public static void ShowSelfFinish(uint rank)
    {
        if (HasInstance && Instance._isLeaveView)
            return;
        Open();
        Instance.ShowOwnEnd((int)rank + 1);
    }

    /// <summary>The match is over for the player.</summary>
    /// <param name="rank">1 for the winner.</param>
    public static void ShowAllFinish(uint rank)
    {
        if (HasInstance && Instance._isLeaveView)
            return; // whoever asks may ask again in every frame
        UIPopupDialog.Close(ButtonType.None); // whether to leave, or to give up
        Open();
        Instance.ShowEnd((int)rank);
    }

    public void OnClickSelfQuit()
    {
        if (GuideManager.IsGuide)
            GuideManager.Instance.LeaveGuide();
        else if (UIBattleInfoPanel.HasInstance)
        {
            UIBattleInfoPanel.Instance.Music.GoOn();
            UIBattlePlayerPanel.Instance.LeaveEmptyBoard();
        }
        Close();
    }

    /// <summary>Covers the emptying board until the lobby is there.</summary>
    public void OnClickFinishQuit()
    {
        if (!GuideManager.IsGuide)
        {
            BattleState2.Instance.ProcessLeaveBattle();
            return;
        }
        GuideManager.Instance.LeaveGuide();
        Close();
    }

    public void DoFlauntShare()
    {
        if (_result?.MainPlayCampData?.PlayerStat.ChessList.Count > 0)
            UIShareCommon.OpenUI(AttachTab.UIShareWin, PvpStatusManager.Instance.GetHistoryPvpCombatSettlement(_result));
    }

    protected override void OnInitialize()
    {
        Show(null);
        btnFlaunt.OnClick.Add(DoFlauntShare);
        When(BackKey.Pressed, OnBack);
    }

    protected override void OnUninitialize()
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.StopSound(_soundHandle);
    }

    /// <summary>In place of the banner about the last fight.</summary>
    static void Open()
    {
        ShowPopup();
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.CloseWindow();
    }

    void OnBack()
    {
        if (_isLeaveView)
            OnClickFinishQuit();
        else
            OnClickSelfQuit();
    }

    void ShowOwnEnd(int rank)
    {
        PlayMusic("Sound/Bgm:bgm_battle_dead");
        if (GuideManager.IsGuide)
        {
            UIGuideTipView.Instance?.CloseView();
            GuideFinish.SetActive(true);
            return;
        }
        Show(ObjSelfFinish);
        Text_SelfFinishRank.Content = Localization.GetText("Battle_Finish_Rank", PlaceOf(rank));
        FX_Finish.SetActive(false);
        FX_Finish.SetActive(true);
    }

    void ShowEnd(int rank)
    {
        _isLeaveView = true;
        if (UIBattleMirevoMode.HasInstance)
            UIBattleMirevoMode.Instance.BattleUIPoint.SetActive(false);
        ScreenEffectManager.Instance.RemovePostTreatmentEffect(EPostTreatmentType.BlackAndWhite, EScreenCameraType.Scene, ColourTime);
        var place = PlaceOf(rank);
        var isGood = IsGood(place);
        PlayMusic(isGood ? "Sound/Bgm:bgm_battle_win" : "Sound/Bgm:bgm_battle_end");
        if (GuideManager.IsGuide)
        {
            GuideFinish.SetActive(true);
            GuideWin.SetActive(isGood);
            return;
        }
        Show(isGood ? ObjWinAllFinish : ObjAllFinish);
        (isGood ? Text_WinnerName : Text_Rank).Content = Localization.GetText("UIBattle_Info_103", place);
        btnFlaunt.Node.SetActive(false);
        if (isGood)
            StartRoutine(OfferSharing());
    }

    void Show(Node? view)
    {
        foreach (var other in (ReadOnlySpan<Node>)[ObjSelfFinish, ObjAllFinish, ObjWinAllFinish])
            other.SetActive(other == view);
    }

    void PlayMusic(string key)
    {
        if (!AudioManager.HasInstance)
            return;
        AudioManager.Instance.StopSound(_soundHandle);
        AudioManager.Instance.SetBgmFadeOut(MusicFade);
        _soundHandle = AudioManager.Instance.PlayLoopSound(key, MusicVolume, AudioGroupType.Bgm);
    }

    /// <summary>Pairs share a place.</summary>
    static int PlaceOf(int rank) => BattleLogicHelper.CreateInfo?.Mode == BattleMode.MirevoTeam ? (rank + 1) / 2 : rank;

    /// <summary>In the better half; new players must also have come to the last rounds.</summary>
    static bool IsGood(int place) => BattleLogicHelper.CreateInfo switch
    {
        { Mode: BattleMode.MirevoTeam } => place <= 2,
        { Mode: BattleMode.Mirevo, PvpMode: PVPMODE.NewPlayer } info =>
            place <= 4 && BattleLogicHelper.Context.currentRound >= (info.Battle2ModeConfig?.Common?.MaxRound ?? 0) - 1,
        { Mode: BattleMode.Mirevo } => place <= 4,
        _ => false,
    };

    /// <summary>
    /// The first two can show their result as soon as it is known. That of a match that was left before may come meanwhile.
    /// </summary>
    IEnumerator OfferSharing()
    {
        yield return Wait.Until(static () =>
            PvpStatusManager.Instance.pvpCombatSettlement?.MainPlayCampData is { } own
            && own.PvpId == BattleLogicHelper.CreateInfo?.BattleId);
        _result = PvpStatusManager.Instance.pvpCombatSettlement;
        if (!OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareChampion) || !SelfPlayerInfo.IsSelf(_result!.PlayerUserId)
            || _result.MainPlayCampData is not { PlayerStat.ChessList.Count: > 0, Rank: < 2 } own)
            yield break;
        btnFlaunt.Node.SetActive(true);
        txtFlaunt.Content = Localization.GetText($"Game_Circle_Win{own.Rank}");
    }
}
