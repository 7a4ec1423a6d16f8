namespace Mirevo.Client.Economy;

/// <summary>A reel with ranks. It rolls past some of them, slows down and stops at one.</summary>
public class UICupShowItem : UILink
{
    /// <summary>Ranks that pass, with the first and the last one.</summary>
    const int Passing = 16;
    const float RollTime = 2.4f;

    /// <summary>Milliseconds: two reels that rattle at once are one noise.</summary>
    const float RollInterval = 300;
    const string RollSound = "Sound/UI:seasonroll", EndSound = "Sound/UI:seasonrollout";

    /// <summary>Template of a rank; its height is that of the reel.</summary>
    public ItemCupShow ItemCupShow;

    /// <summary>Contains the ranks and moves.</summary>
    public RectNode Strip;

    readonly List<ItemCupShow> _cups = [];
    CupData? _start;
    float _past;
    int _passed;

    public bool IsEnd { get; private set; }

    public override void Initialize() => ItemCupShow.Node.SetActive(false);

    public void Show(CupData? cup)
    {
        DoInitIfDont();
        (_start, _past, IsEnd) = (cup, RollTime, false);
        Fill([cup]);
    }

    public void Roll(CupData? end)
    {
        var all = CupDataMgr.Instance.AllCups;
        Fill([_start, .. Enumerable.Range(0, Passing - 2).Select(_ => all.Count == 0 ? null : all[Random.Shared.Next(all.Count)]), end]);
        (_past, _passed) = (0, 0);
    }

    protected override void HookUpdate()
    {
        if (IsEnd || _past >= RollTime)
            return;
        _past = Math.Min(_past + Time.Delta, RollTime);
        var share = _past / RollTime;
        var place = (share < .5f ? 2 * share * share : 1 - MathF.Pow(2 - 2 * share, 2) / 2) * (_cups.Count - 1);
        Strip.AnchoredPosition = new Vector2(0, -place * ItemCupShow.RectNode.Size.Y);
        if ((int)place > _passed)
        {
            _passed = (int)place;
            if (_past >= RollTime)
                AudioManager.PlayEffect(EndSound);
            else if (Util.OperateCD.IsOperate(nameof(RollSound), RollInterval))
                AudioManager.PlayEffect(RollSound);
        }
        IsEnd = _past >= RollTime;
    }

    void Fill(IReadOnlyList<CupData?> cups)
    {
        _cups.ShowFor(cups, ItemCupShow, Strip, static (item, cup) => item.Fill(cup));
        for (var i = 0; i < _cups.Count; i++)
            _cups[i].RectNode.AnchoredPosition = new Vector2(0, i * ItemCupShow.RectNode.Size.Y);
        Strip.AnchoredPosition = default;
    }
}
