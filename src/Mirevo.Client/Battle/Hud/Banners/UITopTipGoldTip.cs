using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Lists the gold of a round under a banner. Coins fly from each line to the purse.</summary>
public class UITopTipGoldTip : Component
{
    const float CoinDelay = 1;
    const string Coin = "Effect/Templates/UI:UI_zc_jinbi_tuowei";

    /// <summary>Pattern of a line: what for, and how much.</summary>
    [Authored] UITextValueElement _goldValueElement;

    readonly List<UITextValueElement> _goldValues = [];

    /// <param name="isPlayAnim">Sends the coins.</param>
    public void FreshView(GoldViewData?[] goldDatas, bool isPlayAnim)
    {
        Node.SetActive(true);
        GoldViewData[] earned = [.. goldDatas.OfType<GoldViewData>().Where(static gold => gold.Value != 0)];
        _goldValues.ShowFor(earned, _goldValueElement, _goldValueElement.Node.Parent!, (line, gold) =>
        {
            line.SetValue(gold.Label, $"+{gold.Value}");
            if (isPlayAnim)
                UITopTipWindow.Instance.StartRoutine(SendCoin(line.Node));
        });
    }

    /// <summary>One coin flies from a place to the purse.</summary>
    public void OnlyPlayAnim(Vector3 target) => Fly(target);

    public void ClearView()
    {
        Node.SetActive(false);
        foreach (var line in _goldValues)
            line.Node.SetActive(false);
    }

    protected override void HookWake() => _goldValueElement.Node.SetActive(false);

    static IEnumerator SendCoin(Node line)
    {
        yield return Wait.Seconds(CoinDelay);
        if (line is { ActiveInTree: true })
            Fly(line.Position);
    }

    /// <inheritdoc cref="OnlyPlayAnim"/>
    internal static void Fly(Vector3 from)
    {
        if (UIBattleEffectRoot.HasInstance && UIBattleInfoPanel.HasInstance)
            FXMoveTrail.Create(Coin, UIBattleEffectRoot.Instance.Node, from, UIBattleInfoPanel.Instance.Text_Money.Node.Position, null);
    }
}
