namespace Mirevo.Client.Battle;

/// <summary>A lesson, as its template holds it.</summary>
[ResourceConfig("UI/Templates/Guide/GuideLessen_1")]
public class GuideConfig : TemplateInstance<GuideConfig>
{
    public GuideLesson GuideLesson = new();
}
