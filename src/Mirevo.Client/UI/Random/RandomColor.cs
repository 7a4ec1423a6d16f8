namespace Mirevo.Client.UI;

public class RandomColor : RandomTurn
{
    public Image image = null!;

    protected override void Change() => image.Color = new ByteColor((byte)Any(), (byte)Any(), (byte)Any(), (byte)Any());
}
