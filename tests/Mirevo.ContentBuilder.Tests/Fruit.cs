using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

public sealed class Fruit : Ware
{
    public int Weight = 1;
    public Image? Picture;
}
