namespace Mirevo.Client.Battle;

/// <summary>An item flies to the button of the warehouse, or to a piece. A star follows it.</summary>
static class ItemFlight
{
    const float Duration = .5f, Height = .35f, EndSize = .5f, Distance = .6f, Pause = .12f;

    /// <param name="from">In the windows' world.</param>
    public static void Play(uint item, Vector3 from)
    {
        if (UIBattleEquipPanel.HasInstance)
            Play(item, from, PlaceOf(0));
    }

    /// <param name="from">Handle of the piece that wears the item; 0 for the warehouse.</param>
    /// <param name="turn">How many others fly first.</param>
    public static void Play(uint item, uint from, uint to, int turn) => Scheduler.Instance.AddSingleTask(() =>
    {
        if (UIBattleEquipPanel.HasInstance)
            Play(item, PlaceOf(from), PlaceOf(to));
    }, turn * Pause);

    /// <summary>From the board, where it lay.</summary>
    /// <param name="handle">Of the item.</param>
    public static void PlayPickUp(ChessPlayerBridge player, uint handle)
    {
        if (player.FindItemByHandle(handle, true) is not (not 0 and var pointer))
            return;
        UIBattleEquipPanel.Instance.IsNewEquipTip = true;
        var item = new DropItem(pointer, false);
        if (SceneTemplatesArea.Instance?.GetGrid(item.x, item.y) is not { } cell)
            return;
        Play(item.id, UIBattleHelper.PlaceOnScreen(cell.Node.Position));
        AudioManager.PlayEffect("Sound/UI/equipget");
    }

    /// <param name="piece">0 for the warehouse.</param>
    static Vector3 PlaceOf(uint piece) =>
        ChessBridge.ValidHandle(piece)
        && UIBattleHelper.GetChessUIPosition(new UIChessData(piece).sourceEntity) is var place && place != Vector3.Zero
            ? place : UIBattleEquipPanel.Instance.Button_Equip.Position;

    static void Play(uint item, Vector3 from, Vector3 to)
    {
        if (!UIBattleEffectRoot.HasInstance
            || UIBattleHelper.CreatLooseEquip(new EquipSource(item), UIBattleEffectRoot.Instance.Node) is not { } element)
            return;
        FXMoveTrail.Create<FXEquipMoveInWavehouse>(UIBattleEffectRoot.Instance.Node, from, to, null);
        var top = (from + to) / 2 + new Vector3(0, Vector3.Distance(from, to) * Height, 0);
        element.Node.Position = from;
        Tween.Scale(element.Node, EndSize, Duration);
        Tween.Path(element.Node, [top, to], Duration).OnComplete(() => UIBattleHelper.RecycleLooseEquip(element));
    }

    /// <summary>All that a piece wears, side by side.</summary>
    public static void PlayWorn(UIChessData piece, Vector3 from)
    {
        var worn = piece.CharacterData;
        for (int i = 0, flying = 0; worn.swigCPtr != 0 && i < worn.equips.Count; i++)
            if (worn.equips[i].id is not 0 and var item)
                Play(item, from + new Vector3(Distance * flying++, 0, 0));
    }
}
