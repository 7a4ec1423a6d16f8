/*
 * Works out which pieces can be combined into a higher star and marks the matching shop and bench
 * cards. CheckChessmanCanStarUpTip drives the marks: Find fills three id lists, then MarkShop and
 * MarkBench read them, so the lists have to be filled first. Find gathers pieces from the chosen
 * places with Add, lets CheckUpgrade ask the exported native module for groups, and flattens these
 * to ids. GetCanUpgradeListByUseCard uses the same gathering and check for one egg card, with a
 * list of its own. The lists are static and are overwritten by later calls.
 */
namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>Makes fewer copies enough.</summary>
    const uint UpgradeSynergy = 342008;

    /// <summary>Ids of the pieces that can be combined without buying anything.</summary>
    public static readonly List<uint> CanPresenterUpCards = [];

    /// <summary>
    /// Reused on each call to avoid new lists. The first counts board pieces in every phase, the
    /// second only while pieces can be moved.
    /// </summary>
    static readonly List<uint> _canUpCards = [], _shopCanUpCards = [], _eggTargets = [];

    /// <summary>
    /// Places to gather pieces from. The values are single bits, so that Find can take several at
    /// once; 0 adds nothing.
    /// </summary>
    [Flags]
    enum Source { Shop = 1, Bench = 2, Board = 4, All = Shop | Bench | Board }

    /// <summary>
    /// A match without a native object behind it counts as not building.
    /// </summary>
    static bool IsBuilding => BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION };

    /// <summary>One of the two cards that upgrade the piece they are dropped on.</summary>
    public static bool IsEgg(long id) => id is 150061 or 150062;

    /// <summary>Fills the list with the ids of all pieces that would be combined.</summary>
    public static void ChessGroupVecToIds(List<uint> ids, character_group_vec groups)
    {
        ids.Clear();
        foreach (var group in groups)
        {
            var pieces = group.target;
            // With laizi set, a group needs upgrade_num real targets as well: at 3, a group with
            // two targets is skipped. Without laizi, canUpgrade alone decides.
            if (!group.canUpgrade || group.laizi.swigCPtr != 0 && pieces.Count < group.upgrade_num)
                continue;
            foreach (var piece in pieces)
                ids.Add(piece.id);
        }
    }

    /// <summary>Ids of the pieces that a card upgrades. None for most cards. The next call uses the list again.</summary>
    public static List<uint> GetCanUpgradeListByUseCard(uint id)
    {
        _eggTargets.Clear();
        if (!IsEgg(id) || BattleLogicHelper.LockPlayer is not { } player)
            return _eggTargets;
        using var pieces = new chess_vec(0);
        // Eggs have to stay in here, as the card asked about is one itself and may lie on the
        // bench.
        Add(pieces, player, Source.Bench | (IsBuilding ? Source.Board : 0), withEggs: true);
        // The card may still be in the shop. One matching offer is enough, so a second copy on
        // sale doesn't change the result.
        foreach (var offer in player.playerCPPCore.shop_contents)
            if (offer.id == id)
            {
                pieces.Add(offer);
                break;
            }
        using var groups = CheckUpgrade(pieces, player);
        // Takes the targets of each group as they are, without the filter of ChessGroupVecToIds.
        foreach (var group in groups)
            foreach (var piece in group.target)
                _eggTargets.Add(piece.id);
        return _eggTargets;
    }

    /// <summary>How many copies of a piece would take part in a star-up now: those on the board only while pieces can be moved.</summary>
    public static int CountCopies(ChessPlayerBridge player, uint id)
    {
        // With two copies on the bench and one on the board, this gives 3 while building and 2 in
        // other phases.
        var copies = CountIn(player.playerCPPCore.current_bag[0], id);
        if (IsBuilding)
            foreach (var row in player.playerCPPCore.current_formation)
                copies += CountIn(row, id);
        return copies;
    }

    /// <summary>Marks the cards and pieces that can be combined now.</summary>
    public static void CheckChessmanCanStarUpTip()
    {
        // Without a living player the lists and marks stay as they were.
        if (BattleLogicHelper.LockPlayer is not { playerCPPCore.is_dead: false } player)
            return;
        var board = IsBuilding ? Source.Board : 0;
        Find(_canUpCards, player, Source.All, withEggs: true);
        Find(CanPresenterUpCards, player, Source.Bench | board, withEggs: true);
        // No eggs here, so the buy button isn't offered for an upgrade that depends on one.
        Find(_shopCanUpCards, player, Source.Shop | Source.Bench | board, withEggs: false);
        MarkShop(player);
        MarkBench();
    }

    static void MarkShop(ChessPlayerBridge player)
    {
        if (!UIHeroSelectPanel.HasInstance)
            return;
        // Blocks only the button. The star-up mark on a card is set even if the player may not
        // buy.
        var mayBuy = player.IsCanPresenter && BattleLogicHelper.CreateInfo is { IsGuide: false };
        var hasAny = false;
        foreach (var card in UIHeroSelectPanel.Instance.HeroSelectList)
        {
            if (card.Data.IsNull)
                continue;
            card.FreshSameCardCountTip();
            var id = (uint)card.Data.Res!.SheetData.id;
            card.IsCanStarUp = _canUpCards.Contains(id);
            hasAny |= card.IsCanStarUp;
            // A full bench hides the button only if the player has no copy that counts: with one
            // copy it stays, with none it goes.
            card.IsShowStarUpButton = mayBuy && _shopCanUpCards.Contains(id) && (CountCopies(player, id) > 0 || !player.CheckHandBagFull());
        }
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.Fx_StoreStarup?.SetActive(hasAny && player.IsCanPresenter);
    }

    static void MarkBench()
    {
        if (UIChessmanPresenterPanel.Instance is not { } bench)
            return;
        foreach (var card in bench.HandCards)
        {
            if (card.Data.IsNull)
                continue;
            card.IsCanStarUp = _canUpCards.Contains((uint)card.Data.Res!.SheetData.id);
            bench.CanStarUpEvent.Invoke();
        }
    }

    /// <summary>
    /// Empty slots have handle 0 and, like duo shadows, don't count.
    /// </summary>
    static int CountIn(character_row pieces, uint id)
    {
        var copies = 0;
        foreach (var piece in pieces)
            if (piece.handle != 0 && piece.id == id && !piece.isDuoShadow)
                copies++;
        return copies;
    }

    /// <summary>
    /// Replaces the content of ids. Only numbers are copied out, so the list stays valid after the
    /// native vectors are disposed of.
    /// </summary>
    static void Find(List<uint> ids, ChessPlayerBridge player, Source from, bool withEggs)
    {
        using var pieces = new chess_vec(0);
        Add(pieces, player, from, withEggs);
        // With nothing to combine the native check is skipped, but old ids still have to go.
        if (pieces.Count == 0)
        {
            ids.Clear();
            return;
        }
        using var groups = CheckUpgrade(pieces, player);
        ChessGroupVecToIds(ids, groups);
    }

    static void Add(chess_vec pieces, ChessPlayerBridge player, Source from, bool withEggs)
    {
        var state = player.playerCPPCore;
        if (from.HasFlag(Source.Shop))
            foreach (var offer in state.shop_contents)
                Add(offer);
        if (from.HasFlag(Source.Bench))
            foreach (var piece in state.current_bag[0])
                Add(piece);
        if (from.HasFlag(Source.Board))
            foreach (var row in state.current_formation)
                foreach (var piece in row)
                    Add(piece);

        void Add(ChessCharacter piece)
        {
            // The same filter for all three places: empty slots, id 0 and duo shadows are left
            // out, and eggs too unless asked for.
            if (piece.handle != 0 && piece.id != 0 && !piece.isDuoShadow && (withEggs || !IsEgg(piece.id)))
                pieces.Add(piece);
        }
    }

    /// <summary>Yours: dispose of it.</summary>
    static character_group_vec CheckUpgrade(chess_vec pieces, ChessPlayerBridge player)
    {
        var rules = MatchRules.Game;
        // Only 1 and 2 have a modifier of their own. Any other number, such as 0 or 3, gets the
        // basic one.
        var modifier = player.GetTargetIdentity(UpgradeSynergy).EffectNum switch
        {
            1 => UpgradeModifier.MODIFIER_DELUYI_1,
            2 => UpgradeModifier.MODIFIER_DELUYI_2,
            _ => UpgradeModifier.MODIFIER_DELUYI_0,
        };
        return MVClientExporterModule.CheckUpgrade(ConfigManagerProcessor.s_ResourceHandle, pieces, modifier,
            rules._m_att, rules.upgrade_num);
    }
}
