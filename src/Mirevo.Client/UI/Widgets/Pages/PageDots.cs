namespace Mirevo.Client.UI;

/// <summary>A row of dots, one per page, copied from the link "goIndex". A dot's first child is shown while its page is visible.</summary>
public abstract class PageDots : UILink
{
    protected Node? _goIndex { get; private set; }

    protected List<Node> _goIndexList { get; } = [];

    public override void Initialize()
    {
        base.Initialize();
        _goIndex = Get("goIndex");
    }

    /// <summary>Creates missing dots.</summary>
    /// <param name="made">Receives each new dot and its index.</param>
    protected void MakeDots(int count, Action<Node, int>? made = null)
    {
        while (_goIndex != null && _goIndexList.Count < count)
        {
            var dot = _goIndex.Copy(_goIndex.Parent);
            dot.SetActive(true);
            made?.Invoke(dot, _goIndexList.Count);
            _goIndexList.Add(dot);
        }
    }

    /// <summary>Does nothing if there is no such dot.</summary>
    protected void Light(int place)
    {
        if (place < 0 || place >= _goIndexList.Count)
            return;
        for (var i = 0; i < _goIndexList.Count; i++)
            _goIndexList[i].Child(0).SetActive(i == place);
    }
}
