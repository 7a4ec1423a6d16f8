namespace Mirevo.Client.Battle;

/// <summary>A step with a title for whoever reads the lesson.</summary>
[Authored]
public class GuideNodeView
{
    public string Title = "";
    public IGuideNode? Node;
}
