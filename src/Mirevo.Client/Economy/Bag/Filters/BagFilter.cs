/*
 * Holds the chosen quality of a filter popup as a draft. A click on a quality button sets
 * CurQuality and redraws through UpdateBtb, and OnClickConfirm hands the draft on through the
 * subclass's Confirm. Subclasses with more choices extend Reset and UpdateBtb.
 */
namespace Mirevo.Client.Economy;

/// <summary>Chooses which goods a page shows. Nothing changes until the player confirms.</summary>
public abstract class BagFilter<T> : UIClosableMenu<T> where T : BagFilter<T>
{
    /// <summary>
    /// Holds the values 0 to 6; a quality numbered 7 or higher would get no button.
    /// </summary>
    static readonly ITEMQUALITY[] _qualities = [.. Enumerable.Range(0, 7).Select(quality => (ITEMQUALITY)quality)];

    public UIBagQualityBtn btnQuality;
    public Node qualityList;

    readonly List<UIBagQualityBtn> _btnQualitys = [];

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

    protected virtual void UpdateBtb() =>
        _btnQualitys.ShowFor(_qualities, btnQuality, qualityList, (button, quality) => button.InitUI(quality, CurQuality, ChangeQuality));

    void ChangeQuality(ITEMQUALITY quality)
    {
        CurQuality = quality;
        UpdateBtb();
    }
}
