/*
 * Shows the duration of one offer in a group and reports a click to the callback given to InitUI.
 * It draws IsChoose but doesn't set it, so a moved choice shows after another InitUI.
 */
namespace Mirevo.Client.Economy;

/// <summary>One of several offers that are sold together: how long it lasts.</summary>
public class UIMallMoreItem : UILink
{
    public Text textTime;
    public Node picIsChoose;
    public Node?[] Tags = [];

    MallGoods? _mallGoods;
    Action<MallGoods>? _onMallClick;

    public override void Initialize() => SetClickEvent(() =>
    {
        // A click on the offer that is already chosen does nothing.
        if (_mallGoods is { IsChoose: false } offer)
            _onMallClick?.Invoke(offer);
    });

    public void InitUI(MallGoods mallGoods, Action<MallGoods> OnMallClick)
    {
        DoInitIfDont();
        (_mallGoods, _onMallClick) = (mallGoods, OnMallClick);
        textTime.Content = mallGoods.EffectIndate;
        picIsChoose.SetActive(mallGoods.IsChoose);
        mallGoods.ShowBadge(Tags);
    }
}
