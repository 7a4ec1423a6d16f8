namespace Mirevo.Client.Economy;

/// <summary>A place where something can be got.</summary>
public class UIGoodAccessItem : UILink
{
    public Text textDes;
    public Image picAccess;

    SkipAccessData? _source;
    Action<SkipAccessData>? _clicked;

    public void Go()
    {
        if (_source != null)
            _clicked?.Invoke(_source);
    }

    public void InitUI(SkipAccessData source, Action<SkipAccessData> clicked)
    {
        DoInitIfDont();
        (_source, _clicked) = (source, clicked);
        textDes.Content = source.SkipComment;
        picAccess.SetSpriteDynamic(source.IconName);
    }
}
