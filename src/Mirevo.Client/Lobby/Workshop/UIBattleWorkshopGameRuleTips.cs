namespace Mirevo.Client.Lobby;

/// <summary>In matches on a player's map: a button, and the map's rules behind it until something else is pressed.</summary>
public class UIBattleWorkshopGameRuleTips : UILink
{
    public RectNode Window;
    public MapRuleView View;

    public override void Initialize()
    {
        Hide();
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
    }

    public void Show()
    {
        if (BattleLogicHelper.CreateInfo?.Workshop is not { } map)
            return;
        Window.SetActive(true);
        View.Init(map.MapId, map.SubMapId);
        BackKey.Add(Hide);
    }

    public void Hide()
    {
        Window.SetActive(false);
        BackKey.Remove(Hide);
    }

    protected override void HookStart() => Node.SetActive(BattleLogicHelper.CreateInfo?.Workshop != null);

    protected override void HookDestroy() => BackKey.Remove(Hide);

    void OnTouchDown()
    {
        if (Window.ActiveSelf && !InputListenerManager.Instance.IsOver(Window))
            Hide();
    }
}
