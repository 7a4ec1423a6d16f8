/*
 * Maps the names of tip windows to actions that open them with fixed data. The chess, buff and
 * item samples load the config tables before they look up rows or show data. The item sample runs
 * as a routine because it has to wait before it opens; the others open their window directly.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

sealed class TipSamples : WindowSamples
{
    const uint Hero = 110012;

    /// <summary>
    /// Each read builds a new dictionary, and nothing opens until one of its actions is called.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupChessTips)] = () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            // The first false is isClickClose, so a press outside leaves this tip open.
            UIPopupChessTips.OpenUI(Control(-300, 100), new(BattleChessCardResManager.Instance.GetResById(Hero)),
                UIPopupChessTips.EPopupType.AutoPos, null, false, false, false);
        },
        [nameof(UIPopupEquipTips)] = static () => Scheduler.Instance.StartRoutine(ShowItem()),
        [nameof(UIPopupBuffTipView)] = () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            UIPopupBuffTipView.ShowItem(Control(-300, 100), new IdentityData(341001, activeCount: 3, level: 1), eTipsPos.Auto);
        },
        [nameof(UIDynamicTips)] = static () =>
        {
            // Has to come before Instance is used below.
            UIDynamicTips.CreateInstance();
            var tip = new Node("tip").Add<Tips>();
            tip.BookPageIndex = 11;
            UIDynamicTips.Instance.ShowTips(tip, static () => { }, static () => { }, static () => { });
        },
        [nameof(UIBattleFlashTips)] =
            static () => UIBattleFlashTips.ShowTips(new(15500, 10, 3, Localization.GetText("Battle_Tips_0", ["Pearlgrumble", 10]))),
    };

    static IEnumerator ShowItem()
    {
        ConfigManagerProcessor.LoadAllConfig();
        var control = Control(-300, 100);
        yield return Wait.Seconds(.2f); // the first frames read the texts again, which closes the tip
        // Takes the last item row, so the tables must be loaded and hold at least one.
        UIPopupEquipTips.OpenUI(control, EquipRows.GetAllEquipmentRes[^1], UIPopupEquipTips.EPopupType.AutoPos, null, false, false);
    }
}
