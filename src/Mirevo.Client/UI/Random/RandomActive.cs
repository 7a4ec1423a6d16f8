namespace Mirevo.Client.UI;

/// <summary>Shows and hides an object at random.</summary>
public class RandomActive : RandomTurn
{
    public RectNode rectTrans = null!;

    protected override void Change() => rectTrans.SetActive(Any() % 2 == 0);
}
