namespace Mirevo.Client.UI;

public class RandomScale : RandomTurn
{
    protected override void Change() => Node.LocalScale = new Vector3(Any(), Any(), 0);
}
