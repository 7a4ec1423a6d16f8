namespace Mirevo.Client.Assets;

/// <summary>The common parent of the windows.</summary>
[AutoCreateSingleton]
public class TemplateSingletonRoot : ComponentSingleton<TemplateSingletonRoot>
{
    public Node Root => Node;

    public override void Initialize() => Node.Name = "TemplateRoot";
}
