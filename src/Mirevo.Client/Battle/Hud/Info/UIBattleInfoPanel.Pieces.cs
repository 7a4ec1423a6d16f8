namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    const string Vanish = "Effect/Templates/UI:ui_zhanchang_qizixiaoshi";
    const string GatherEffect = "Effect/Templates/Common:star_gather";
    const float VanishTime = 2;
    const string ThirdStarSound = "Sound/UI:starup3";

    /// <summary>The piece that has just risen; empty when its stars have been shown.</summary>
    [NotAuthored] public UIChessData CurAssemblyChessman;

    /// <summary>Something has risen in this match.</summary>
    public bool IsExitAssemblyRecord { get; private set; }

    /// <summary>Pieces have become one with more stars.</summary>
    public void OnProcess(ref UpgradeDataEvent eventData)
    {
        if (Player is not { } player || eventData.playerPointer != player.playerCPPCore.swigCPtr)
            return;
        var risen = player.GetCardDataByHandle(eventData.targetHandle);
        if (risen.IsNull || eventData.count == 0)
        {
            Log.Info("A piece has risen that is unknown, or from nothing: its effect is left out");
            return;
        }
        UIBattleEquipPanel.Instance.IsRefreshEquip = true;
        (CurAssemblyChessman, IsExitAssemblyRecord, IsChessmanInfoChange) = (risen, true, true);
        var used = new List<UIChessData>();
        for (var i = 0; i < eventData.count; i++)
            if (ChessBridge.ValidHandle(eventData.consum[i]))
                used.Add(player.GetCardDataByHandle(eventData.consum[i]));
        var config = BattleConfig.Instance;
        if (used.Exists(static piece => piece.IsNotNull && UIBattleHelper.IsEgg(piece.Res!.SheetData.id)))
            PlayAt(PlaceOf(risen), config.EffEggUpgradeEffect?.Res, config.EffEggUpgradeEffect?.EffectTime ?? 0);
        else
        {
            AudioManager.PlayEffect(risen.Res?.CardLvl > 2 ? ThirdStarSound : config.ChessmanLvlupRes.AudioRes);
            PlayAt(PlaceOf(risen), StyleOf(player) ?? config.ChessmanLvlupRes.Res, config.ChessmanLvlupRes.EffectTime);
        }
        foreach (var piece in used)
            if (piece.IsNotNull && (piece.PosX, piece.PosY) != (risen.PosX, risen.PosY))
            {
                PlayAt(PlaceOf(piece), Vanish, VanishTime);
                Gather(PlaceOf(piece), PlaceOf(risen));
            }
    }

    /// <summary>The new stars appear above the piece, if its player is still being watched.</summary>
    public void CheckNewAssembleCard(ChessPlayerBridge player)
    {
        var risen = CurAssemblyChessman;
        CurAssemblyChessman = default;
        if (risen.IsNull || player.ID != risen.playerIndex || UIChessmanInfoShowPresenter.Instance?.GetMountView(risen) is not { } sign)
            return;
        sign.FreshPos();
        sign.StarView?.PlayerStarUpAnim((int)risen.Res!.CardLvl);
    }

    /// <summary>An item flies from the board to the warehouse.</summary>
    static void OnAreaEquipPick(ChessPlayerBridge player, uint handle)
    {
        if (player.FindItemByHandle(handle, true) is not (not 0 and var pointer))
            return;
        UIBattleEquipPanel.Instance.IsNewEquipTip = true;
        var item = new DropItem(pointer, false);
        if (SceneTemplatesArea.Instance?.GetGrid(item.x, item.y) is not { } cell)
            return;
        ItemFlight.Play(item.id, UIBattleHelper.PlaceOnScreen(cell.Node.Position));
        AudioManager.PlayEffect("Sound/UI/equipget");
    }

    internal static Node? PlaceOf(UIChessData piece) => PlaceOf(piece.isInBag, piece.PosX, piece.PosY);

    internal static Node? PlaceOf(bool isOnBench, int x, int y) => isOnBench
        ? UIChessmanPresenterPanel.Instance?.HandCards.ElementAtOrDefault(x)?.Node
        : SceneTemplatesArea.Instance?.GetGrid(x, y)?.Node;

    /// <summary>What a piece was flies to the one that rises.</summary>
    static void Gather(Node? from, Node? to)
    {
        var middle = new Vector3(0, .5f, 0);
        if (from == null || to == null
            || AutoDestroyObject.Spawn(GatherEffect, VanishTime, from, middle)?.GetBelow<Particles>() is not { } flight)
            return;
        flight.Clear(); // it has begun without an aim
        flight.FarEnd = to.Position + middle;
        flight.Play();
    }

    static string? StyleOf(ChessPlayerBridge player) =>
        player.Data.CombinEftId != 0 && GoodsData.GetModelPath(player.Data.CombinEftId, bHigh: false) is { Length: > 0 } model
            ? model : null;

    internal static void PlayAt(Node? place, string? effect, float seconds)
    {
        if (place is not null && !string.IsNullOrEmpty(effect))
            AutoDestroyManager.Instance.AddAsync(effect, place, Vector3.Zero, Vector3.One, Quaternion.Identity, seconds);
    }
}
