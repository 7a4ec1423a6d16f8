using System.Globalization;
using Stage = Mirevo.Client.Battle.UIBattleInfoPanel.ShowState;

namespace Mirevo.Client.Battle;

/// <summary>Round, stage and time above the table. Whatever begins with a stage begins here.</summary>
sealed class RoundClock(UIBattleInfoPanel hud, Purse purse, MatchMusic music)
{
    /// <summary>Of a build phase.</summary>
    const int LastSeconds = 5;

    /// <summary>From this round on, parts of the tutorial leave the player as much time as needed.</summary>
    const int FirstCalmRound = 5;

    const string Build = "Battle_ReadyStage", Fight = "Battle_FightStage";

    static readonly Color _hurry = Palette.Of("coral"), _calm = Palette.Of("paper"), _buildColor = Palette.Of("leaf"),
        _fightColor = Palette.Of("coral");

    readonly RoundNews _news = new(hud, purse);
    Stage _state;
    int _round = -1, _shownGameTime = -1;
    float _longest, _shownTime = -1;
    double _beginTime;

    /// <summary>The opponent is known from the moment in which the pieces arrive.</summary>
    public bool IsOpponentKnown => _state is Stage.FightInit or Stage.Fight or Stage.Finish;

    /// <summary>Whoever comes back sees the match's time, and not the own.</summary>
    public void Begin()
    {
        var created = BattleLogicHelper.CreateInfo!.CreateTime;
        _beginTime = Time.UnscaledNow - (created == 0 ? 0 : Math.Max(0, Util.GetSvrUtcTime() - created));
    }

    /// <summary>The first round comes seconds after the match.</summary>
    public void ShowRound() =>
        hud.Text_RoundCount.Content = BattleLogicHelper.Context.currentRound is > 0 and var round
            ? Localization.GetText("Battle_RoundCount", [round]) : "";

    public void ShowStage(bool isFight)
    {
        (hud.Text_Stage.Content, hud.Text_Stage.Color) =
            (Localization.GetText(isFight ? Fight : Build), isFight ? _fightColor : _buildColor);
        hud.ImageSwitch_TimeDown.SetImage(isFight ? 1 : 0);
        ShowRound();
        hud.FreshMatchPlayerName();
    }

    public void Update()
    {
        var phase = BattleLogicHelper.Context.currentPhase;
        Enter(phase switch
        {
            ERoundPhase.RP_WAITING_OTHER_PLAYER => Stage.WaitOther,
            ERoundPhase.RP_BUILD_FORMATION => Stage.Ready,
            ERoundPhase.RP_PREPARE_BATTLE => Stage.FightInit,
            ERoundPhase.RP_BATTLE => Stage.Fight,
            ERoundPhase.RP_AFTER_BATTLE => Stage.Finish,
            _ => Stage.None,
        });
        ShowGameTime();
        if (HasAllTheTime())
            (_shownTime, hud.Text_StageTime.Content, hud.Text_StageTime.Color) = (-1, "∞", _calm);
        else if (BattleLogicHelper.IsPause || MatchRules.Game.suspend)
            hud.Text_StageTime.Color = _calm;
        else
            ShowTime(phase);
    }

    static bool HasAllTheTime() =>
        GuideManager.HasInstance && GuideManager.Instance is { DataSet.IsInfiniteTimeInReadyPhase: true, FinishGuideIndex: 0 }
        && BattleLogicHelper.Context is { currentRound: >= FirstCalmRound, currentPhase: ERoundPhase.RP_BUILD_FORMATION };

    void ShowTime(ERoundPhase phase)
    {
        var isBuilding = phase == ERoundPhase.RP_BUILD_FORMATION;
        var left = isBuilding || phase == ERoundPhase.RP_BATTLE ? hud.CurPhaseLeftTime
            : phase is ERoundPhase.RP_WAITING_OTHER_PLAYER or ERoundPhase.RP_PREPARE_BATTLE ? _longest : Math.Max(0, _shownTime);
        if (left == _shownTime)
            return;
        _shownTime = left;
        hud.Text_StageTime.Content = left % 1 == 0 ? Utility.ToCachedString((int)left) : left.ToString(CultureInfo.InvariantCulture);
        var isLast = isBuilding && left <= LastSeconds;
        hud.Text_StageTime.Color = isLast ? _hurry : _calm;
        if (!isLast)
            return;
        hud.Fx_TimeDown.DoPlay("beat");
        if (AudioManager.HasInstance) // softly at first: it sounds two hundred times a match
            AudioManager.Instance.PlaySound("Sound/UI/countdown", 1 - left * .13f, AudioGroupType.Effect);
    }

    void ShowGameTime()
    {
        var time = (int)(Time.UnscaledNow - _beginTime);
        if (time == _shownGameTime)
            return;
        _shownGameTime = time;
        hud.Text_GameTime.Content = default(DateTime).AddSeconds(time).ToString("HH:mm:ss", CultureInfo.InvariantCulture);
    }

    void Enter(Stage state)
    {
        var round = BattleLogicHelper.Context.currentRound;
        if (state == Stage.None || state == _state && round == _round)
            return;
        (_state, _round) = (state, round);
        var game = MatchRules.Game;
        switch (state)
        {
            case Stage.WaitOther:
                var time = game.cur_round_PrepareTime;
                _longest = time / 1000;
                DebugLogger.Log(
                    $"{state} time: {time} {BattleLogicHelper.ModeCfg.Common.SpacialBuildFormationTime.GetValueOrDefault("1")}");
                break;
            case Stage.Ready:
                _longest = game.cur_round_PrepareTime / 1000;
                ShowStage(isFight: false);
                music.Play("embattle");
                _news.TellRound(round);
                break;
            case Stage.FightInit: // the fight's own length, so that its clock goes on from here
                _longest = (game.cur_round_BattleTime + game.cur_round_BattleEndTime) / 1000;
                ShowStage(isFight: true);
                _news.TellFight(round);
                break;
            case Stage.Fight:
                ShowStage(isFight: true);
                music.Play(round switch { < 9 => "1", < 27 => $"{Rand.Shared.Range(2, 4)}", _ => "4" });
                break;
            case Stage.Finish: ShowStage(isFight: true); break; // new to whoever returns now
        }
    }
}
