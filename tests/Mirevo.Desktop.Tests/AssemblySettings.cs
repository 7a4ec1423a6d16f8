[assembly: FreshClient]
