namespace Mirevo.Client.Battle;

/// <summary>Shows pieces that become one with more stars.</summary>
sealed class RisenPieces(UIBattleInfoPanel hud)
{
    const string Vanish = "Effect/Templates/UI:ui_zhanchang_qizixiaoshi";
    const string GatherEffect = "Effect/Templates/Common:star_gather";
    const float VanishTime = 2;
    const string ThirdStarSound = "Sound/UI:starup3";

    /// <summary>Something has risen in this match.</summary>
    public bool HasAny { get; private set; }

    /// <summary>Pieces have become one with more stars.</summary>
    public void Show(in UpgradeDataEvent eventData)
    {
        if (BattleLogicHelper.LockPlayer is not { } player || eventData.playerPointer != player.playerCPPCore.swigCPtr)
            return;
        var risen = player.GetCardDataByHandle(eventData.targetHandle);
        if (risen.IsNull || eventData.count == 0)
        {
            Log.Info("A piece has risen that is unknown, or from nothing: its effect is left out");
            return;
        }
        UIBattleEquipPanel.Instance.IsRefreshEquip = true;
        (hud.CurAssemblyChessman, HasAny, hud.IsChessmanInfoChange) = (risen, true, true);
        var used = new List<UIChessData>();
        for (var i = 0; i < eventData.count; i++)
            if (ChessBridge.ValidHandle(eventData.consum[i]))
                used.Add(player.GetCardDataByHandle(eventData.consum[i]));
        var (config, place) = (BattleConfig.Instance, BoardEffects.PlaceOf(risen));
        if (used.Exists(static piece => piece.IsNotNull && UIBattleHelper.IsEgg(piece.Res!.SheetData.id)))
            BoardEffects.PlayAt(place, config.EffEggUpgradeEffect?.Res, config.EffEggUpgradeEffect?.EffectTime ?? 0);
        else
        {
            AudioManager.PlayEffect(risen.Res?.CardLvl > 2 ? ThirdStarSound : config.ChessmanLvlupRes.AudioRes);
            BoardEffects.PlayAt(place, StyleOf(player) ?? config.ChessmanLvlupRes.Res, config.ChessmanLvlupRes.EffectTime);
        }
        foreach (var piece in used)
            if (piece.IsNotNull && (piece.PosX, piece.PosY) != (risen.PosX, risen.PosY))
            {
                BoardEffects.PlayAt(BoardEffects.PlaceOf(piece), Vanish, VanishTime);
                Gather(BoardEffects.PlaceOf(piece), place);
            }
    }

    /// <summary>The new stars appear above the piece, if its player is still being watched.</summary>
    public void ShowStars(ChessPlayerBridge player)
    {
        var risen = hud.CurAssemblyChessman;
        hud.CurAssemblyChessman = default;
        if (risen.IsNull || player.ID != risen.playerIndex || UIChessmanInfoShowPresenter.Instance?.GetMountView(risen) is not { } sign)
            return;
        sign.FreshPos();
        sign.StarView?.PlayerStarUpAnim((int)risen.Res!.CardLvl);
    }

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
}
