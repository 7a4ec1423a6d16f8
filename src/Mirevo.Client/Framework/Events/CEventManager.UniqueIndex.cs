namespace Mirevo.Client.Framework;

public partial class CEventManager
{
    /// <summary>
    /// Assigns slot numbers, starting with the lowest. Freed ones are reused first. After growing, the new ones are assigned from the
    /// highest down.
    /// </summary>
    public class UniqueIndex
    {
        int[] _indexes_;
        int _alloc_index_;
        int _count_;

        public UniqueIndex(int count)
        {
            _indexes_ = new int[count];
            for (var i = 0; i < count; i++)
                _indexes_[i] = count - 1 - i;
            _alloc_index_ = _count_ = count;
        }

        public bool CanAlloc => _alloc_index_ > 0;

        public int CanAllocCount => _alloc_index_;

        public int Count => _count_;

        /// <returns>-1 if none is free.</returns>
        public int Alloc() => _alloc_index_ == 0 ? -1 : _indexes_[--_alloc_index_];

        public void Free(int index)
        {
            if (_alloc_index_ < _indexes_.Length)
                _indexes_[_alloc_index_++] = index;
        }

        public void Grow(int n)
        {
            Array.Resize(ref _indexes_, _count_ + n);
            for (var i = 0; i < n; i++)
                _indexes_[_alloc_index_++] = _count_++;
        }

        public void RemoveAll() => _alloc_index_ = 0;

        public void Print()
        {
            Console.Write("alloc_index:{0} ", _alloc_index_);
            for (var i = 0; i < _alloc_index_; i++)
                Console.Write("  {0}", _indexes_[i]);
        }
    }
}
