namespace Mirevo.Client.Economy;

/// <summary>The cell's texts: count, name and type. The count is hidden for a single item.</summary>
public partial class UIGoodsItem
{
    const string One = "1";

    Text? txtCnt, txtName, txtType;

    /// <summary>Original scale of the count.</summary>
    Vector3 localScale;

    public void UpdateContent()
    {
        if (goodData is not null)
            SetCount(((long)goodData.Count).ToGroupedString());
    }

    public void SetCount(string count)
    {
        if (txtCnt == null)
            return;
        txtCnt.Content = count;
        txtCnt.Node.SetActive(count != One);
    }

    /// <summary>Shows the count even for a single item.</summary>
    public void SetShowCount()
    {
        if (txtCnt == null || goodData is null)
            return;
        txtCnt.Content = ((long)goodData.Count).ToGroupedString();
        txtCnt.Node.SetActive(true);
    }

    /// <param name="content">Null keeps the text.</param>
    public void SetShowCount(bool bShow, string? content)
    {
        txtCnt?.Node.SetActive(bShow);
        if (bShow && content is not null)
            SetCount(content);
    }

    public void SetCountSize(int size)
    {
        if (txtCnt == null)
            return;
        txtCnt.Node.LocalScale = Vector3.One;
        txtCnt.FontSize = size;
    }

    public void SetShowCountOutlineEx(bool show)
    {
        if (txtCnt?.Get<Outline>() is { } outline)
            outline.Enabled = show;
    }

    public void SetShowName(bool show) => txtName?.Node.SetActive(show);

    public void SetNameColor(Color color)
    {
        if (txtName != null)
            txtName.Color = color;
    }

    /// <inheritdoc cref="SetNameColor"/>
    public void SetNameSpecialColor(Color color) => SetNameColor(color);

    /// <param name="type">Null keeps the text.</param>
    public void SetShowType(bool bShow, string? type)
    {
        txtType?.Node.SetActive(bShow);
        if (bShow && type is not null && txtType != null)
            txtType.Content = type;
    }

    void InitTexts()
    {
        (txtCnt, txtName, txtType) = (Get<Text>("txtCnt"), Get<Text>("txtName"), Get<Text>("txtType"));
        localScale = txtCnt?.Node.LocalScale ?? Vector3.One;
    }

    /// <summary>Keeps the count readable in cells of any size.</summary>
    void FitCount(bool adjustTxtSize)
    {
        if (txtCnt is not { Node.ActiveSelf: true })
            return;
        txtCnt.Node.LocalScale = localScale * (Vector3.One + Vector3.Max(Vector3.Zero, Vector3.One - Node.LocalScale));
        if (adjustTxtSize)
            CallLater(nameof(AdjustTxtCntScale), 0);
    }

    /// <summary>Scales the count up if the cell itself is scaled down.</summary>
    void AdjustTxtCntScale()
    {
        if (txtCnt == null)
            return;
        var around = Node.Parent ?? Node;
        around = around.Parent ?? around;
        txtCnt.Node.LocalScale = Vector3.One;
        txtCnt.Node.LocalScale = Vector3.Max(Vector3.One, around.Scale / txtCnt.Node.Scale);
    }
}
