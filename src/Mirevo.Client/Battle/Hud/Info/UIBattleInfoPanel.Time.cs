using System.Globalization;

namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    /// <summary>Of a build phase.</summary>
    const int LastSeconds = 5;

    const float MusicFade = 2;
    const string Build = "Battle_ReadyStage", Fight = "Battle_FightStage";

    static readonly Color _hurry = Palette.Of("coral"), _calm = Palette.Of("paper"), _buildColor = Palette.Of("leaf"),
        _fightColor = Palette.Of("coral");

    /// <summary>From this round on, parts of the tutorial leave the player as much time as needed.</summary>
    const int FirstCalmRound = 5;

    public Text Text_RoundCount, Text_StageTime, Text_Stage;

    /// <summary>How long the match has been running.</summary>
    public Text Text_GameTime;

    /// <summary>Around the time: building, or fighting.</summary>
    public UIImageSwitch ImageSwitch_TimeDown;

    /// <summary>Beats once for each of the last seconds.</summary>
    [Optional] public Animator? Fx_TimeDown;

    ShowState _curState;
    string _music = "";
    int _curRound = -1, _shownGameTime = -1;
    float _maxPhaseTime, _shownTime = -1, _beginTime;

    public enum ShowState { None, WaitOther, ReadyInit, Ready, FightInit, Fight, Finish }

    /// <summary>Whole seconds.</summary>
    public int CurPhaseLeftTime => Math.Max(0, (int)BattleLogicHelper.Context.round_remain_time);

    static string GetTime(float seconds) => default(DateTime).AddSeconds(seconds).ToString("HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>Whoever comes back sees the match's time, and not the own.</summary>
    void InstallTime()
    {
        var created = BattleLogicHelper.CreateInfo!.CreateTime;
        _beginTime = Time.UnscaledNow - (created == 0 ? 0 : Math.Max(0, Util.GetSvrUtcTime() - created));
    }

    /// <summary>The first round comes seconds after the match.</summary>
    void FreshRound() =>
        Text_RoundCount.Content = BattleLogicHelper.Context.currentRound is > 0 and var round
            ? Localization.GetText("Battle_RoundCount", [round]) : "";

    void FreshBattleTime()
    {
        var phase = BattleLogicHelper.Context.currentPhase;
        SetShowState(phase switch
        {
            ERoundPhase.RP_WAITING_OTHER_PLAYER => ShowState.WaitOther,
            ERoundPhase.RP_BUILD_FORMATION => ShowState.Ready,
            ERoundPhase.RP_PREPARE_BATTLE => ShowState.FightInit,
            ERoundPhase.RP_BATTLE => ShowState.Fight,
            ERoundPhase.RP_AFTER_BATTLE => ShowState.Finish,
            _ => ShowState.None,
        });
        FreshGameTime();
        if (CheckPhaseTimeInGuide())
        {
            (_shownTime, Text_StageTime.Content, Text_StageTime.Color) = (-1, "∞", _calm);
            return;
        }
        if (BattleLogicHelper.IsPause || MatchRules.Game.suspend)
        {
            Text_StageTime.Color = _calm;
            return;
        }
        var isBuilding = phase == ERoundPhase.RP_BUILD_FORMATION;
        var left = isBuilding || phase == ERoundPhase.RP_BATTLE ? CurPhaseLeftTime
            : phase is ERoundPhase.RP_WAITING_OTHER_PLAYER or ERoundPhase.RP_PREPARE_BATTLE ? _maxPhaseTime : Math.Max(0, _shownTime);
        if (left == _shownTime)
            return;
        _shownTime = left;
        Text_StageTime.Content = left % 1 == 0 ? Utility.ToCachedString((int)left) : left.ToString(CultureInfo.InvariantCulture);
        var isLast = isBuilding && left <= LastSeconds;
        Text_StageTime.Color = isLast ? _hurry : _calm;
        if (!isLast)
            return;
        Fx_TimeDown.DoPlay("beat");
        if (AudioManager.HasInstance) // softly at first: it sounds two hundred times a match
            AudioManager.Instance.PlaySound("Sound/UI/countdown", 1 - left * .13f, AudioGroupType.Effect);
    }

    void FreshGameTime()
    {
        var time = (int)(Time.UnscaledNow - _beginTime);
        if (time == _shownGameTime)
            return;
        _shownGameTime = time;
        Text_GameTime.Content = GetTime(time);
    }

    static bool CheckPhaseTimeInGuide() =>
        GuideManager.HasInstance && GuideManager.Instance is { DataSet.IsInfiniteTimeInReadyPhase: true, FinishGuideIndex: 0 }
        && BattleLogicHelper.Context is { currentRound: >= FirstCalmRound, currentPhase: ERoundPhase.RP_BUILD_FORMATION };

    void SetShowState(ShowState state)
    {
        var round = BattleLogicHelper.Context.currentRound;
        if (state == ShowState.None || state == _curState && round == _curRound)
            return;
        (_curState, _curRound) = (state, round);
        switch (state)
        {
            case ShowState.WaitOther:
                var time = MatchRules.Game.cur_round_PrepareTime;
                _maxPhaseTime = time / 1000;
                DebugLogger.Log(
                    $"{state} time: {time} {BattleLogicHelper.ModeCfg.Common.SpacialBuildFormationTime.GetValueOrDefault("1")}");
                break;
            case ShowState.Ready: EnterBuilding(round); break;
            case ShowState.FightInit: EnterPreparation(round); break;
            case ShowState.Fight:
                SwitchBattleStateTip(true);
                PlayMusic(round switch { < 9 => "1", < 27 => $"{Rand.Shared.Range(2, 4)}", _ => "4" });
                break;
            case ShowState.Finish: SwitchBattleStateTip(true); break; // new to whoever returns now
        }
    }

    void EnterBuilding(int round)
    {
        var game = MatchRules.Game;
        _maxPhaseTime = game.cur_round_PrepareTime / 1000;
        AudioManager.PlayEffect("Sound/UI:roundstart");
        SwitchBattleStateTip(false);
        PlayMusic("embattle");
        if (round == 1 || game.suspend || !UITopTipWindow.HasInstance)
            return;
        var isOwn = BattleLogicHelper.MayPlay;
        var (tired, gold) =
            (Player!.CacheData.TiredHp, LosesGoldValue + WinsGoldValue + winGoldValue + InterestGoldValue + BaseGoldValue);
        UITopTipWindow.Instance.ShowTopTipBox_Round(TipWindow.Round, Text_MatchPlayerName.Text ?? "",
            NameOf(round), tired, gold,
            isOwn && tired + gold > BaseGoldValue);
        if (isOwn)
            UITopTipWindow.Instance.ShowGoldTip(true, [new(GoldViewData.GoldType.Base, BaseGoldValue),
                new(GoldViewData.GoldType.Interest, InterestGoldValue), new(GoldViewData.GoldType.Win, winGoldValue),
                new(GoldViewData.GoldType.Wins, WinsGoldValue), new(GoldViewData.GoldType.Loses, LosesGoldValue)]);
    }

    void EnterPreparation(int round)
    {
        var game = MatchRules.Game; // the fight's own length, so that its clock goes on from here
        _maxPhaseTime = (game.cur_round_BattleTime + game.cur_round_BattleEndTime) / 1000;
        SwitchBattleStateTip(true);
        AudioManager.PlayEffect("Sound/Bgm:bgm_battle_horn");
        if (BattleLogicHelper.IsCreepRound(round))
            Scheduler.Instance.AddSingleTask(() => AudioManager.PlayEffect(string.Format(RoundCreepConfigItem.SoundPath, round)),
                RoundCreepConfigItem.SoundDelayTime);
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.ShowTopTipBox(TipWindow.BattleStart, Localization.GetText("Battle_Tips_1"),
                NameOf(round), false);
    }

    /// <summary>The match of a new player ends while others are still in: that must not come as a surprise.</summary>
    static string NameOf(int round) => round >= BattleLogicHelper.ModeCfg.Common.MaxRound
        ? Localization.GetText("Battle_LastRound") : Localization.GetText("Battle_Tips_6", [round]);

    void SwitchBattleStateTip(bool isBattle)
    {
        (Text_Stage.Content, Text_Stage.Color) = (Localization.GetText(isBattle ? Fight : Build), isBattle ? _fightColor : _buildColor);
        ImageSwitch_TimeDown.SetImage(isBattle ? 1 : 0);
        FreshRound();
        FreshMatchPlayerName();
    }

    void PlayMusic(string name)
    {
        _music = name;
        if (!UIBattlePlayerFinish.HasInstance) // which has a tune of its own
            GoOnWithMusic();
    }

    /// <summary>Also for whoever closes the window about their end, and watches.</summary>
    public void GoOnWithMusic()
    {
        if (AudioManager.HasInstance && _music != "")
            AudioManager.Instance.SetBgmFadeInOut("Sound/Bgm:bgm_battle_" + _music, MusicFade);
    }
}
