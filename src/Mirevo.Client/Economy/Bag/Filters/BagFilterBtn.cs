namespace Mirevo.Client.Economy;

/// <summary>One choice of a filter. The default value stands for all.</summary>
public abstract class BagFilterBtn<T> : UILink where T : struct, Enum
{
    /// <summary>Of choices without a colour of their own.</summary>
    protected static readonly Color Plain = new ByteColor(195, 205, 224);

    public Text Txt;
    public Image Img, Selected;

    T _value;
    Action<T>? _onClick;

    public override void Initialize() => SetClickEvent(() => _onClick?.Invoke(_value));

    /// <param name="current">What is chosen now.</param>
    public void InitUI(T value, T current, Action<T> onClick)
    {
        DoInitIfDont();
        (_value, _onClick) = (value, onClick);
        var isChosen = EqualityComparer<T>.Default.Equals(value, current);
        Selected.Node.SetActive(isChosen);
        Show(value);
        if (isChosen)
            Txt.Color = Color.White;
    }

    protected abstract void Show(T value);
}
