/*
 * A popup in which the player picks a mode and a scope for a ranking. OpenUI stores the current
 * choice and the callback, then Refresh draws one option for each mode and scope. A click changes
 * only the panel's own fields and draws again; the caller hears of it through Confirm, so closing
 * the panel otherwise leaves the board as it was.
 */
namespace Mirevo.Client.Social;

/// <summary>Chooses the mode of a board, and with whom the player is compared.</summary>
[ResourceConfig("UI/Templates/Hall/Ranking/UIRankChoosePanel")]
[Until(Stay.Screen)]
public class UIRankChoosePanel : UIClosableMenu<UIRankChoosePanel>
{
    public Node ModeTitle, ModeRow, ScopeRow;

    /// <summary>Copied for each mode and scope.</summary>
    public RankChoice ModeTemplate, ScopeTemplate;

    readonly List<RankChoice> _modes = [], _scopes = [];
    PVPMODE[] _modeList = [];
    PVPMODE _mode;
    ERankType _scope;
    Func<PVPMODE, string> _keyOf = static _ => "";
    Action<PVPMODE, ERankType>? _chosen;

    /// <summary>
    /// Halvex is offered on the Orsk channel only.
    /// </summary>
    static ERankType[] Scopes => OrskParam.IsOrskChannel
        ? [ERankType.World, ERankType.Friend, ERankType.Halvex, ERankType.Loca] : [ERankType.World, ERankType.Friend, ERankType.Loca];

    /// <param name="modes">Empty if the board is the same for all.</param>
    /// <param name="keyOf">Names them.</param>
    /// <param name="chosen">Only called if the player confirms.</param>
    public static void OpenUI(PVPMODE mode, ERankType scope, PVPMODE[] modes, Func<PVPMODE, string> keyOf,
        Action<PVPMODE, ERankType> chosen)
    {
        // Has to come first, as Instance is used right after it.
        ShowPopup();
        var panel = Instance;
        (panel._mode, panel._scope, panel._modeList, panel._keyOf, panel._chosen) = (mode, scope, modes, keyOf, chosen);
        // Draws from the fields set above, so it must follow them.
        panel.Refresh();
    }

    /// <summary>
    /// Gives the text key of a scope: Friend is RankTab_1 and Loca RankTab_4 everywhere, while
    /// World and Halvex depend on the channel.
    /// </summary>
    public static string KeyOf(ERankType scope) => scope switch
    {
        ERankType.World => OrskParam.IsOrskChannel ? "RankTab_0_1" : "RankTab_0",
        ERankType.Halvex => (CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo ? "RankTab_2_1" : "RankTab_2_2",
        _ => $"RankTab_{(scope == ERankType.Loca ? 4 : 1)}",
    };

    /// <summary>
    /// Goes back to the world and, if the board offers it, to MirevoRank; otherwise the mode stays.
    /// Nothing is passed on until Confirm.
    /// </summary>
    public void Reset()
    {
        (_mode, _scope) = (_modeList.Contains(PVPMODE.MirevoRank) ? PVPMODE.MirevoRank : _mode, ERankType.World);
        Refresh();
    }

    public void Confirm()
    {
        Close();
        _chosen?.Invoke(_mode, _scope);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        ModeTemplate.Node.SetActive(false);
        ScopeTemplate.Node.SetActive(false);
    }

    void Refresh()
    {
        // A board without modes shows neither the title nor the row for them.
        ModeTitle.SetActive(_modeList.Length > 0);
        ModeRow.SetActive(_modeList.Length > 0);
        // Every option is set up again after a click, so that the mark leaves the old one and
        // moves to the new.
        _modes.ShowFor(_modeList, ModeTemplate, ModeRow, (row, mode) => row.Init(_keyOf(mode), mode == _mode, () =>
        {
            _mode = mode;
            Refresh();
        }));
        _scopes.ShowFor(Scopes, ScopeTemplate, ScopeRow, (row, scope) => row.Init(KeyOf(scope), scope == _scope, () =>
        {
            _scope = scope;
            Refresh();
        }));
    }
}
