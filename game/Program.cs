Console.WriteLine("Pobbi's Kitchen");
