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
    readonly Stock? _stock;
    readonly int _turn;

    public Rented(Lifetime life, string file, int line)
    {
        _stock = Stock.Rent(life, file, line);
        _turn = _stock.Turn;
    }

    public bool IsLive => _stock is not null && _stock.Turn == _turn;

    public T Content => IsLive ? _stock!.Content : Over();

    public void Return() => _stock?.Return(_turn);

    [DoesNotReturn]
    static T Over() => throw new InvalidOperationException(
        "A container was used before it was made or after its time. What must outlive the frame belongs into a persistent one.");

    sealed class Stock : Rental
    {
        [ThreadStatic] static Stack<Stock>? _spares;

        public readonly T Content = new();

        public static Stock Rent(Lifetime life, string file, int line)
        {
            var stock = _spares is { Count: > 0 } ? _spares.Pop() : new();
            stock.Begin(life, file, line);
            return stock;
        }

        public override void Return(int turn)
        {
            if (turn != Turn)
                return;
            End();
            Content.Clear();
            (_spares ??= new()).Push(this);
        }
    }
}
