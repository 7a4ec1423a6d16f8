/*
 * Opens the synergy tip in two steps. ShowItem passes the data to Show, which stores it, places
 * the window and starts Draw; one frame later Draw fills the panel and places the window again.
 * HookUpdate destroys the instance on a press outside.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Explains a synergy next to its icon. Closes on any press outside.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupBuffTipView"), AutoCreateSingleton]
[Until(Stay.Battle)]
public class UIPopupBuffTipView : UIPopupBesideTip<UIPopupBuffTipView>
{
    static readonly Vector2 _edge = new(200, 140);

    UIGroupBuffTipView? _uiGroupBuffTipView;
    IdentityData _identityBattleData;
    Routine? _routine;

    public static void ShowItem(Node? obj, IdentityData identityData, eTipsPos tp)
    {
        // Null, or a node that isn't a RectNode, closes a tip that is already open.
        if (obj is RectNode target)
            Instance?.Show(target, identityData, tp);
        else
            Hide();
    }

    public static void Hide() => DestroyInstance();

    protected override void OnInitialize()
    {
        _uiGroupBuffTipView = FindPanel(nameof(UIGroupBuffTipView)).Get(nameof(UIGroupBuffTipView))!.Get<UIGroupBuffTipView>();
        traRoot.SetActive(false);
        Node.Position = Vector3.Zero;
    }

    protected override void HookUpdate()
    {
        if (PressOutside.Of(traRoot))
            Hide();
    }

    void Show(RectNode target, IdentityData data, eTipsPos side)
    {
        _identityBattleData = data;
        PlaceBeside(target, side, _edge);
        // Otherwise a second call within a frame would leave the first routine to place the window
        // beside the old target.
        StopRoutine(_routine);
        _routine = StartRoutine(Draw(target, side));
    }

    IEnumerator Draw(RectNode target, eTipsPos side)
    {
        yield return null;
        _uiGroupBuffTipView?.FreshView(_identityBattleData);
        // Filling the panel can change its size, so the earlier place may no longer fit.
        PlaceBeside(target, side, _edge);
    }
}
