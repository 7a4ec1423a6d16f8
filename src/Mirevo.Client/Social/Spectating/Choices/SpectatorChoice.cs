/*
 * Base for the options in the spectator filter. Init gathers the parts, SetChildInfo writes the
 * label through the subclass's TextOf, and Active and DisActive switch colour and mark.
 */
namespace Mirevo.Client.Social;

/// <summary>An option in the filter for matches to watch.</summary>
public abstract class SpectatorChoice : UIRadioChild
{
    static readonly Color _other = new ByteColor(0xC3, 0xCD, 0xE0);

    [Optional] public Text? textName;
    [Optional] public Image? picFrame;

    /// <summary>Marks the selected option.</summary>
    [Optional] public Node? goPicChoose;

    /// <summary>Separator to the next option.</summary>
    [Optional] public Node? line;

    public override void Init()
    {
        // Parts already bound in the template are kept; the others are looked up by name. What
        // isn't found stays null, hence the null checks below.
        textName ??= Node.Find("textDes")?.Get<Text>();
        picFrame ??= Node.Find("picFrame")?.Get<Image>();
        goPicChoose ??= Node.Find("picChoose");
        line ??= Node.Find("ImgLine");
    }

    public override void Active() => Show(Color.White, isChosen: true);

    public override void DisActive() => Show(_other, isChosen: false);

    public override void SetChildInfo(int index, object? param)
    {
        base.SetChildInfo(index, param);
        if (textName != null)
            textName.Content = TextOf($"{param}");
        // The last option has no separator: of four, those with index 0 to 2 show one.
        line?.SetActive(parent != null && index < parent.Children.Count - 1);
    }

    protected abstract string TextOf(string value);

    void Show(Color color, bool isChosen)
    {
        if (textName != null)
            textName.Color = color;
        goPicChoose?.SetActive(isChosen);
    }
}
