using CheatCode = Mirevo.Client.NativeBinding.CheatCode;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A player who presses and drags whatever there is, while phases come and go. Finds what nobody thinks of.</summary>
[Collection(nameof(Battle))]
public class AnyPressTests
{
    const int Steps = 250;

    /// <summary>They lead out of the match, or to windows over it.</summary>
    static readonly string[] _leading = ["Button_Set", "Button_Friend", "Button_Chat", "Button_BaiKe", "Button_OverStage", "btn_Link",
        "m_RecommendDetail", "Button_WatchInvite", "Button_OpenTrust", "Button_AutoPosition", "Button_AutoEquip", "Button_Confire"];

    static UIBattleEquipPanel Items => UIBattleEquipPanel.Instance;

    static UIHeroSelectPanel Shop => UIHeroSelectPanel.Instance;

    static UIBattleMirevoPresenter Hand => UIBattleMirevoPresenter.Instance;

    static bool IsAsked => UISecondaryPopupView.Instance is { IsOpen: true };

    [Theory]
    [InlineData("match", 21), InlineData("match-team", 22)]
    public void NothingIsLeftBehindWhateverIsPressed(string kind, int seed)
    {
        using var match = new ShownMatch(kind);
        match.Until(() => Shop.IsOpen);
        match.PlaceArmy();
        match.Cheat(CheatCode.AddMoney, 60);
        for (var item = 0; item < 6; item++)
            match.Cheat(CheatCode.AddEquipToBag, 6001 + item);
        match.Run(.5f);
        var random = new Random(seed);
        var (latest, complaints) = (new Queue<string>(), match.Complaints.Count);
        for (var step = 0; step < Steps && !match.Player.playerCPPCore.is_dead; step++)
        {
            latest.Enqueue($"{BattleLogicHelper.Context.currentRound} {BattleLogicHelper.Context.currentPhase}: {Act(match, random, step)}");
            if (latest.Count > 5)
                latest.Dequeue();
            match.Run(random.Next(3) * .2f + .1f);
            Assert.Empty(Faults().Concat(match.Complaints.Skip(complaints)).Select(fault => $"{fault} after {string.Join(", ", latest)}"));
            PutRight(match, random);
        }
    }

    /// <returns>What was done.</returns>
    static string Act(ShownMatch match, Random random, int step)
    {
        if (step % 25 == 24)
        {
            match.Server.goNextStage();
            return "next phase";
        }
        var ((from, thing), (to, place)) = (Thing(random), Place(random));
        switch (random.Next(10))
        {
            case < 4:
                for (var click = random.Next(4) == 0 ? 2 : 1; click > 0; click--)
                    match.Drag(to, to, static () => { });
                return "press on " + place;
            case 4:
                match.Press(KeyCode.Escape);
                return "escape";
            default:
                var endsPhase = random.Next(12) == 0;
                match.Drag(from, to, () =>
                {
                    match.Run(random.Next(3) * .2f);
                    if (!endsPhase)
                        return;
                    match.Server.goNextStage();
                    match.Run(random.Next(4) * .3f);
                });
                return $"drag of {thing} to {place}{(endsPhase ? " into a new phase" : "")}";
        }
    }

    /// <summary>Back to the own board, without questions, and with something to do.</summary>
    static void PutRight(ShownMatch match, Random random)
    {
        if (UIBattleMenu.HasInstance && UIBattleMenu.Instance.IsOpen || UIPopupDialog.HasInstance)
            match.Press(KeyCode.Escape);
        if (IsAsked)
            match.Press(random.Next(2) == 0 ? UISecondaryPopupView.Instance.Button_Confirm : UISecondaryPopupView.Instance.Button_Cancel);
        if (BattleLogicHelper.LockPlayer != match.Player && random.Next(2) == 0)
            UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        if (BattleLogicHelper.MayPlay && random.Next(8) == 0)
            Shop.Open();
        else if (!Items.IsOpen && random.Next(8) == 0)
            match.Press(Items.Button_Equip.Get<Button>()!);
        if (UIBattleHelper.GetOwnPieces().Count(piece => piece.isInBag) < 3)
            match.Cheat(CheatCode.AddChessOnHand, random.Next(2) == 0 ? 110011 : 110071);
        match.Server.setPlayerHp(match.Index, 100);
        match.Run(.1f);
    }

    static (Vector2 Pixel, string Name) Thing(Random random)
    {
        var items = Items.Window.GetAllBelow<UIEquipElement>().Where(item => item.Node.ActiveInTree && item.EquipSrc.IsValid).ToArray();
        var cards = Shop.IsOpen ? Shop.HeroSelectList.FindAll(card => card.Data.IsNotNull) : [];
        var bench = UIChessmanPresenterPanel.Instance.HandCards.FindAll(place => place.Data.IsNotNull);
        return random.Next(4) switch
        {
            0 when items.Length > 0 => (GameContent.MiddleOf(items[random.Next(items.Length)].Node), "an item"),
            1 when cards.Count > 0 => (GameContent.MiddleOf(cards[random.Next(cards.Count)].Node), "a card"),
            2 when bench.Count > 0 => (ShownMatch.PixelOf(bench[random.Next(bench.Count)].Node.Position), "a piece of the bench"),
            _ => Place(random),
        };
    }

    static (Vector2 Pixel, string Name) Place(Random random)
    {
        var buttons = UIBattleMirevoMode.Instance.Node.GetAllBelow<Button>()
            .Where(button => button.Node.ActiveInTree && !_leading.Contains(button.Node.Name)).ToArray();
        var (slot, column, row) = (random.Next(8), random.Next(8), random.Next(4));
        return random.Next(6) switch
        {
            0 => (ShownMatch.PixelOf(UIChessmanPresenterPanel.Instance.HandCards[slot].Node.Position), $"bench {slot}"),
            1 or 2 when SceneTemplatesArea.Instance.GetGrid(column, row) is { } cell =>
                (ShownMatch.PixelOf(cell.Node.Position), $"cell {column},{row}"),
            3 => (GameContent.MiddleOf(UIBattleSellArea.Instance.Rect_Sell.Node), "the place for sales"),
            4 when buttons.Length > 0 && buttons[random.Next(buttons.Length)] is var button =>
                (GameContent.MiddleOf(button.Node), button.Node.Name),
            _ => (new(random.Next(Screen.Width), random.Next(Screen.Height)), "some place"),
        };
    }

    static IEnumerable<string> Faults()
    {
        if (IsAsked)
            yield break; // what is asked about waits
        if (UIBattleHelper.IsHandFull)
            yield return "Something hangs on the pointer";
        if (Items.Window.ActiveSelf != Items.IsOpen || Shop.IsOpen && (Items.IsOpen || !Shop.Content.ActiveSelf))
            yield return "Items or shop are half open";
        if (UIRoundSelectEquipPanel.Instance.IsOpen != UIRoundSelectEquipPanel.Instance.Window.ActiveSelf)
            yield return "Gifts are half open";
        if (UIBattleSellArea.Instance.IsOpenSellArea && !BattleHeroTipElement.Instance.IsOpen)
            yield return "One can sell, but nothing is selected";
        if (Hand.CurPresenterChessman != default && Hand.CurPresenterChessman.IsNull)
            yield return "What is selected is gone";
        if (BattleLogicHelper.LockPlayerIsHostPlayer
            && UIBattleHelper.GetOwnPieces().Any(static piece => piece.ModelRoot is { Position.Y: < -100 }))
            yield return "A piece lies below the table";
    }
}
