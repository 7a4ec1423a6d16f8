/*
 * Shows the weekly melee with its rule, its remaining time and its lock, and opens the melee's
 * window on a click. Show draws everything when the item is enabled; after that Tick calls it only
 * if the clock has moved or the lock is out of date. The red point is checked on each tick,
 * because it can change without either.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The way to this week's melee. Unlike the modes on the cards it isn't chosen, but started at once.</summary>
public class UISelectModeMeleeItem : UILink
{
    public Text TxtRule, TxtRuleDes, TxtTime;
    public Node Lock, RedPoint;

    ClockFace _clock;

    static ModeMgr Modes => ModeMgr.Instance;

    public void OnClick()
    {
        // Only the level stops the click; a melee that is closed at the moment still opens the
        // window.
        if (!Modes.CheckModeLvUnlock(PVPMODE.Melee, out var level))
        {
            UIPopupTips.Show(Localization.GetText("Mode_Tips_6_short", level));
            return;
        }
        Modes.SetRedByType(PVPMODE.Melee);
        Show();
        UIPopupTaskMode.OpenUI();
    }

    protected override void HookEnable()
    {
        Show();
        Repeat(Tick, 1, 1);
    }

    void Tick()
    {
        var left = Math.Max(0, (long)Modes.GetOpenOrCloseTime(SelfPlayerInfo.GetMeleeIsOpen()).TotalSeconds);
        // The lock should be visible exactly while the mode is not unlocked. If both values are
        // equal, such as lock on and mode unlocked, the picture is old.
        var isLockOld = Lock.ActiveSelf == Modes.CheckModeLvUnlock(PVPMODE.Melee);
        if (_clock.HasMoved(left) || isLockOld)
            Show();
        ShowRedPoint();
    }

    void Show()
    {
        var (isUnlocked, isOpen) = (Modes.CheckModeLvUnlock(PVPMODE.Melee, out var level), Modes.CheckModeIsOpen(PVPMODE.Melee));
        // A week without melee data gives rule 0.
        var rule = CfgDataMgr.Instance.GetMeleeData(SelfPlayerInfo.WeekIdx)?.Rule ?? 0;
        TxtRule.Content = isOpen
            ? Localization.GetFact("Mode_Type_4", CfgDataMgr.Instance.GetMeleeName(rule)) : Localization.GetText("Mode_Type_4");
        TxtRuleDes.Content = isOpen ? CfgDataMgr.Instance.GetMeleeDes(rule) : Localization.GetText("MeleeMode_9");
        // The missing level goes before the time. An unlocked but closed melee shows no time.
        TxtTime.Content = !isUnlocked ? Localization.GetText("Mode_Tips_6_short", level)
            : isOpen ? Localization.GetText("MeleeMode_6", Modes.GetTimeStr()) : "";
        Lock.SetActive(!isUnlocked);
        ShowRedPoint();
    }

    /// <summary>
    /// A first click still to come is enough alone. Otherwise the melee must be open, its task
    /// finished and the reward not yet fetched.
    /// </summary>
    void ShowRedPoint() => RedPoint.SetActive(Modes.CheckIsFirstClickMelee()
        || Modes.CheckModeIsOpen(PVPMODE.Melee) && Modes.CheckMeleeTaskIsFinish() && !SelfPlayerInfo.MeleeIsAlreadyGet);
}
