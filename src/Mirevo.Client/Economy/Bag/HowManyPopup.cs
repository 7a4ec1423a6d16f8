namespace Mirevo.Client.Economy;

/// <summary>Asks how many of something. A new login closes it, as the goods are other objects then.</summary>
public abstract class HowManyPopup<T> : UIClosableMenu<T> where T : HowManyPopup<T>
{
    public Text txtTitle, txtName, textDes, textCount;
    public Slider sliCnt;
    public InputField inputCount;

    /// <summary>Place of the picture.</summary>
    public Node Cell;

    UIGoodsItem? _cell;
    int _most = 1;
    bool _isMoving;

    protected int CurCount { get; private set; } = 1;

    public void Less() => Choose(CurCount - 1);

    public void More() => Choose(CurCount + 1);

    public void OnClickMin() => Choose(1);

    public void OnClickMax() => Choose(_most);

    public void OnInputFieldChange(string text) => Choose(Read(text));

    protected override void OnInitialize()
    {
        base.OnInitialize();
        sliCnt.OnChanged.Add(share =>
        {
            if (!_isMoving)
                Choose((int)MathF.Ceiling(share * _most));
        });
        inputCount.OnChanged.Add(text =>
        {
            if (!_isMoving)
                Take(Read(text)); // a press on the button must cost what the button says
        });
        inputCount.OnEndEdit.Add(OnInputFieldChange);
        When(BagDataMgr.Instance.LoginDlg, Close);
    }

    /// <summary>So many are meant if the player has typed something else, or nothing.</summary>
    protected virtual int WithoutNumber => 1;

    /// <summary>The player wants more than there are.</summary>
    protected virtual void OnTooMany() { }

    /// <summary>The number has changed: shows what follows from it.</summary>
    protected abstract void ShowTotal();

    protected void Ask(GoodsData goods, string title, int most, int count)
    {
        _most = Math.Max(1, most);
        (txtTitle.Content, txtName.Content, textDes.Content) = (title, goods.Name, goods.Des);
        txtName.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        UIGoodsItem.ShowAt(ref _cell, Cell, goods)?.SetShowCount(bShow: false, null);
        Choose(count);
    }

    protected void Choose(int count)
    {
        if (count > _most)
            OnTooMany();
        Take(count);
        _isMoving = true;
        inputCount.Text = $"{CurCount}";
        _isMoving = false;
    }

    int Read(string text) => int.TryParse(text, out var count) ? count : WithoutNumber;

    /// <summary>Leaves what is being typed as it is.</summary>
    void Take(int count)
    {
        CurCount = Math.Clamp(count, 1, _most);
        _isMoving = true;
        sliCnt.Value = (float)CurCount / _most;
        _isMoving = false;
        textCount.Content = $"/{_most}";
        ShowTotal();
    }
}
