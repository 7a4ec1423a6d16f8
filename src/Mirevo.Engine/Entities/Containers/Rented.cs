using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Engine;

/// <summary>What a container holds: emptied when its time is over and then used by the next one.</summary>
interface IRentable
{
    void Clear();
}

/// <summary>The right to use rented storage until it is given back. All copies share the storage and end together.</summary>
readonly struct Rented<T> where T : class, IRentable, new()
{
    readonly Stock? stock;
    readonly int turn;

    public Rented(Lifetime life, string file, int line)
    {
        stock = Stock.Rent(life, file, line);
        turn = stock.Turn;
    }

    public bool IsLive => stock is not null && stock.Turn == turn;

    public T Content => IsLive ? stock!.Content : Over();

    public void Return() => stock?.Return(turn);

    [DoesNotReturn]
    static T Over() => throw new InvalidOperationException(
        "A container was used before it was made or after its time. What must outlive the frame belongs into a persistent one.");

    sealed class Stock : Rental
    {
        [ThreadStatic] static Stack<Stock>? spares;

        public readonly T Content = new();

        public static Stock Rent(Lifetime life, string file, int line)
        {
            var stock = spares is { Count: > 0 } ? spares.Pop() : new();
            stock.Begin(life, file, line);
            return stock;
        }

        public override void Return(int turn)
        {
            if (turn != Turn)
                return;
            End();
            Content.Clear();
            (spares ??= new()).Push(this);
        }
    }
}
