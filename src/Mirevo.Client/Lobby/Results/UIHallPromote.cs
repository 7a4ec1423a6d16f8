/*
 * Shows a sorted list of suggestions after a match and reports what the player does with it.
 * OpenUI passes cup and place to InitUI, which starts the shared _report list, builds a button for
 * each suggestion and sends the first report. A chosen button calls SendPromoteQuorrInfoStep2,
 * which adds its two values to the same list and sends the second report. InitUI must therefore
 * run before a choice is reported.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Suggests ways to get stronger, the most useful for the player's level first.</summary>
[ResourceConfig("UI/Templates/Hall/CombatSettlement/UIHallPromote")]
public class UIHallPromote : UIMenu<UIHallPromote>
{
    const int Recommended = 3;
    const string Watching = "UIHallSpectator";

    /// <summary>Tier and place of the player, then what was chosen.</summary>
    static readonly List<string> _report = [];

    public UIMoreStrongBtn recommendItem, normalItem;

    public static void OpenUI(PvpCombatSettlement match)
    {
        ShowPopup();
        // Rank counts from 0, so the report gets Rank + 1.
        if (HasInstance)
            Instance.InitUI([$"{SelfPlayerInfo.PlayerInfo.Cup}", $"{match.MainPlayCampData!.Rank + 1}"]);
    }

    /// <summary>Reports which suggestion was chosen.</summary>
    public static void SendPromoteQuorrInfoStep2(List<string> choice)
    {
        // Two values from InitUI and two from the choice fill the four columns named below.
        _report.AddRange(choice);
        Report(QUORRTYPE.ClickStrongerOption, "StrongerOption", "cup", "rank", "mainId", "subId");
    }

    protected override void OnInitialize()
    {
        // Both are only templates: they stay off, and InitUI switches on the copies.
        recommendItem.Node.SetActive(false);
        normalItem.Node.SetActive(false);
        When(BackKey.Pressed, Close);
    }

    void InitUI(List<string> report)
    {
        _report.Clear();
        _report.AddRange(report);
        // Level 1 reads index 0. The clamp below keeps other levels inside the list: level 9 with
        // 5 entries reads index 4, level 0 reads index 0. A suggestion without entries weighs 0,
        // and equal weights keep their configured order.
        var column = (int)SelfPlayerInfo.PlayerInfo.Level - 1;
        var ways = CfgDataMgr.Instance.GetAllMoreStrongerData
            .OrderByDescending(way => way.Level.Count == 0 ? 0 : way.Level[Math.Clamp(column, 0, way.Level.Count - 1)]).ToList();
        for (var i = 0; i < ways.Count; i++)
        {
            if (ways[i].UIId == Watching && !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchObserve, bShowTips: false))
                continue;
            var template = (i < Recommended ? recommendItem : normalItem).Node;
            var way = template.Copy(template.Parent);
            way.SetActive(true);
            way.Get<UIMoreStrongBtn>()!.InitUI(ways[i]);
        }
        Report(QUORRTYPE.ClickStronger, "Stronger", "cup", "rank");
    }

    static void Report(QUORRTYPE type, string name, params string[] columns)
    {
        // One channel takes a single joined text such as "1200|3". The other takes named pairs,
        // and only when values and columns match in number, because Zip would silently drop the
        // surplus.
        if (OrskParam.IsOrskChannel)
            Hall.Ask(new CSReqQuorrEvent { QuorrType = type, QuorrStr = string.Join('|', _report) }, quiet: true);
        else if (_report.Count == columns.Length)
            PlatformBridge.Instance.SetEvent(name, columns.Zip(_report).ToDictionary(pair => pair.First, pair => pair.Second));
    }
}
