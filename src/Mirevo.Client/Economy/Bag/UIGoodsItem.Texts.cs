namespace Mirevo.Client.Economy;

/// <summary>The cell's texts: count, name and type. The count is hidden for a single item.</summary>
public partial class UIGoodsItem
{
    const string One = "1";

    [Authored] Text _txtCnt, _txtName, _txtType;

    /// <summary>Original scale of the count.</summary>
    Vector3 _localScale;

    public void UpdateContent()
    {
        if (goodData is not null)
            SetCount(((long)goodData.Count).ToGroupedString());
    }

    public void SetCount(string count)
    {
        if (_txtCnt == null)
            return;
        _txtCnt.Content = count;
        _txtCnt.Node.SetActive(count != One);
    }

    /// <summary>Shows the count even for a single item.</summary>
    public void SetShowCount()
    {
        if (_txtCnt == null || goodData is null)
            return;
        _txtCnt.Content = ((long)goodData.Count).ToGroupedString();
        _txtCnt.Node.SetActive(true);
    }

    /// <param name="content">Null keeps the text.</param>
    public void SetShowCount(bool bShow, string? content)
    {
        _txtCnt.Node.SetActive(bShow);
        if (bShow && content is not null)
            SetCount(content);
    }

    public void SetCountSize(int size)
    {
        if (_txtCnt == null)
            return;
        _txtCnt.Node.LocalScale = Vector3.One;
        _txtCnt.FontSize = size;
    }

    public void SetShowCountOutlineEx(bool show)
    {
        if (_txtCnt.Get<Outline>() is { } outline)
            outline.Enabled = show;
    }

    public void SetShowName(bool show) => _txtName.Node.SetActive(show);

    public void SetNameColor(Color color)
    {
        if (_txtName != null)
            _txtName.Color = color;
    }

    /// <inheritdoc cref="SetNameColor"/>
    public void SetNameSpecialColor(Color color) => SetNameColor(color);

    /// <param name="type">Null keeps the text.</param>
    public void SetShowType(bool bShow, string? type)
    {
        _txtType.Node.SetActive(bShow);
        if (bShow && type is not null && _txtType != null)
            _txtType.Content = type;
    }

    void InitTexts() => _localScale = _txtCnt.Node.LocalScale;

    /// <summary>Keeps the count readable in cells of any size.</summary>
    void FitCount(bool adjustTxtSize)
    {
        if (_txtCnt is not { Node.ActiveSelf: true })
            return;
        _txtCnt.Node.LocalScale = _localScale * (Vector3.One + Vector3.Max(Vector3.Zero, Vector3.One - Node.LocalScale));
        if (adjustTxtSize)
            CallLater(AdjustTxtCntScale, 0);
    }

    /// <summary>Scales the count up if the cell itself is scaled down.</summary>
    void AdjustTxtCntScale()
    {
        if (_txtCnt == null)
            return;
        var around = Node.Parent ?? Node;
        around = around.Parent ?? around;
        _txtCnt.Node.LocalScale = Vector3.One;
        _txtCnt.Node.LocalScale = Vector3.Max(Vector3.One, around.Scale / _txtCnt.Node.Scale);
    }
}
