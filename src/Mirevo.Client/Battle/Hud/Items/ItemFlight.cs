namespace Mirevo.Client.Battle;

/// <summary>An item flies to the button of the warehouse.</summary>
static class ItemFlight
{
    const float Duration = .5f, Height = .35f, EndSize = .5f;

    /// <param name="from">In the windows' world.</param>
    public static void Play(uint item, Vector3 from)
    {
        if (UIBattleEquipPanel.Instance is not { } house || !UIBattleEffectRoot.HasInstance || UIBattleHelper.CreatEquipElement(new EquipSource(item)) is not { } element)
            return;
        var to = house.Button_Equip.Position;
        var top = (from + to) / 2 + new Vector3(0, Vector3.Distance(from, to) * Height, 0);
        element.SetTriggerActive(false);
        element.Node.ResetTransfrom(UIBattleEffectRoot.Instance.Node);
        element.Node.Position = from;
        Tween.Scale(element.Node, EndSize, Duration);
        Tween.Path(element.Node, [top, to], Duration).OnComplete(() => Land(element));
    }

    static void Land(UIEquipElement element)
    {
        element.Node.LocalScale = Vector3.One;
        element.ClearView();
        element.SetTriggerActive(true);
        SceneObjectPoolMgr.Recycle(element.Node);
    }
}
