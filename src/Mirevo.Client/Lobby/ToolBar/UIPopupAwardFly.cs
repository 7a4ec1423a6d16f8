/*
 * Animates received currency into the tool bar by lowering the shown balance and raising it piece
 * by piece. ShowAwards groups the awards and starts one Fly routine per currency in a shared
 * window. Fly first takes the whole amount off that currency's ShowBias, then each landing piece
 * gives its share back through Raise. _flights counts the running routines, so the last to finish
 * closes the window, and OnInvisable sets the biases back to zero.
 */
using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>
/// Currency flies to its counter in the tool bar, which rises with each piece that lands. The bag holds the whole amount from the start:
/// only what the counter shows is behind, and it is right again however this ends.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Award/UIPopupAwardFly")]
[Until(Stay.Screen), With<UIHallCharge>]
public class UIPopupAwardFly : UIMenu<UIPopupAwardFly>
{
    const int MostPieces = 20, FewestPieces = 5;
    const float FlightTime = .7f, Gap = .06f, Spread = .06f, Bend = .3f;

    public Image Piece;

    int _flights;

    /// <inheritdoc cref="ShowAwards"/>
    public static void OpenUI(object? awards)
    {
        if (awards is IList<Award> currencies)
            ShowAwards(currencies);
    }

    /// <summary>Each currency flies to its own counter; what has none is left out.</summary>
    public static void ShowAwards(IList<Award> awards)
    {
        foreach (var currency in awards.GroupBy(award => award.Id))
        {
            var type = CfgDataMgr.Instance.GetItemType(currency.Key);
            // Summed as long and capped: two awards of 2,000,000,000 give 2,147,483,647 instead of
            // overflowing.
            var amount = (int)Math.Min(int.MaxValue, currency.Sum(award => (long)award.Count));
            // IsVisable is tested before Instance, which may not exist; a counter in a hidden part
            // of the bar is skipped too.
            if (amount == 0 || !UIToolBar.IsVisable
                || UIToolBar.Instance.GetAwardFlyEndTransform(type) is not { ActiveInTree: true } counter)
                continue;
            ShowPopup();
            if (HasInstance)
                Instance.StartRoutine(Instance.Fly(GoodsData.Create(currency.Key, 1)!, amount, counter));
        }
    }

    protected override void OnInitialize() => Piece.Node.SetActive(false);

    protected override void OnInvisable()
    {
        var bag = BagDataMgr.Instance;
        (bag.CandyShowBias, bag.DonutsShowBias, bag.GingerbreadShowBias) = (0, 0, 0);
    }

    static void Raise(ITEMTYPE type, int change)
    {
        var bag = BagDataMgr.Instance;
        if (type == ITEMTYPE.Money)
            bag.CandyShowBias += change;
        else if (type == ITEMTYPE.Diamond)
            bag.DonutsShowBias += change;
        else
            bag.GingerbreadShowBias += change;
    }

    IEnumerator Fly(GoodsData currency, int amount, Node counter)
    {
        _flights++;
        Raise(currency.Type, -amount);
        AudioManager.PlayEffect("Sound/UI:coins");
        // One piece per two units, within limits: 250 gives 20 pieces, 35 gives 17 and 1 gives 5.
        var pieces = Math.Clamp(amount / 2, FewestPieces, MostPieces);
        var (start, end) = (Piece.Node.Position, counter.Position);
        var way = (end - start).Length();
        for (var i = 0; i < pieces; i++)
        {
            // Difference of two running totals, so the shares add up to exactly the amount despite
            // rounding: 1 over 5 pieces gives 0, 0, 0, 0, 1. The product needs long, as amount can
            // be near int.MaxValue.
            var worth = (int)((long)amount * (i + 1) / pieces - (long)amount * i / pieces);
            var piece = Piece.Node.Copy(Node);
            piece.SetActive(true);
            piece.Get<Image>()!.SetSpriteDynamic(currency.GetSpriteName(eSpriteSizeType.Null));
            piece.Position = start + Somewhere(way * Spread);
            Tween.Path(piece, [piece.Position + Somewhere(way * Bend), end], FlightTime).SetEase(Ease.InQuad).OnComplete(() =>
            {
                piece.Destroy();
                Raise(currency.Type, worth);
                AudioManager.PlayEffect("Sound/UI:rewardcell");
            });
            yield return Wait.Seconds(Gap);
        }
        // The Gap after the last launch has passed too, so the last piece has time to land before
        // the window closes.
        yield return Wait.Seconds(FlightTime);
        if (--_flights == 0)
            Close();
    }

    static Vector3 Somewhere(float distance) =>
        new(Random.Shared.NextSingle() * 2 * distance - distance, Random.Shared.NextSingle() * 2 * distance - distance, 0);
}
