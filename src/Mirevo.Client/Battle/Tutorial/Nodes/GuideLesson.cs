namespace Mirevo.Client.Battle;

/// <summary>Steps that are taught together. Each waits for its own moment.</summary>
[Authored]
public class GuideLesson
{
    public List<GuideNodeView> GuideShowNodes = [];
}
