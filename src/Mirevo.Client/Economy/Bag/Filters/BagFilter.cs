namespace Mirevo.Client.Economy;

/// <summary>Chooses which goods a page shows. Nothing changes until the player confirms.</summary>
public abstract class BagFilter<T> : UIClosableMenu<T> where T : BagFilter<T>
{
    static readonly ITEMQUALITY[] qualities = [.. Enumerable.Range(0, 7).Select(quality => (ITEMQUALITY)quality)];

    public UIBagFilterBtn btnQuality;
    public Node qualityList;

    readonly Dictionary<Node, List<UIBagFilterBtn>> _buttons = [];

    protected ITEMQUALITY CurQuality { get; set; }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        btnQuality.Node.SetActive(false);
    }

    public void OnClickReset()
    {
        Reset();
        UpdateBtb();
    }

    public void OnClickConfirm()
    {
        Close();
        Confirm();
    }

    protected abstract void Confirm();

    protected virtual void Reset() => CurQuality = ITEMQUALITY.Null;

    protected virtual void UpdateBtb() => Fill(qualityList, qualities, quality => Localization.GetText($"Bag_SellQua_{(int)quality}", true), _ => "", CurQuality, quality => CurQuality = quality);

    protected void Fill<TValue>(Node list, IReadOnlyList<TValue> values, Func<TValue, string> name, Func<TValue, string> picture, TValue chosen, Action<TValue> choose)
    {
        if (!_buttons.TryGetValue(list, out var buttons))
            _buttons[list] = buttons = [];
        for (var i = 0; i < values.Count; i++)
        {
            var value = values[i];
            if (i == buttons.Count)
            {
                buttons.Add(btnQuality.Node.Copy(list).Get<UIBagFilterBtn>()!);
                buttons[i].Node.SetActive(true);
            }
            buttons[i].InitUI(name(value), picture(value), Equals(value, chosen), () =>
            {
                choose(value);
                UpdateBtb();
            });
        }
    }
}
