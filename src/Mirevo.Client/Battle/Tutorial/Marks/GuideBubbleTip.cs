namespace Mirevo.Client.Battle;

/// <summary>A speech bubble at a control.</summary>
public class GuideBubbleTip : Component
{
    [Optional] public Animator? Anim;
    public Text Text_TipContent;

    public GuideTipData? Data { get; private set; }

    public void FreshView(GuideTipData data)
    {
        Data = data;
        Node.SetActive(true);
        Text_TipContent.Content = data.Content;
        Node.Position = data.Target.Position;
    }

    public void CloseView() => Node.SetActive(false);
}
