// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

/// A token that tells nothing about itself but its decimals, as some do.
contract NamelessToken {
    uint8 public immutable decimals;
    uint256 public immutable totalSupply;
    mapping(address => uint256) public balanceOf;
    mapping(address => mapping(address => uint256)) public allowance;

    event Transfer(address indexed from, address indexed to, uint256 value);
    event Approval(address indexed owner, address indexed spender, uint256 value);

    constructor(uint8 _decimals, uint256 supply) {
        decimals = _decimals;
        totalSupply = supply * 10 ** _decimals;
        balanceOf[msg.sender] = totalSupply;
        emit Transfer(address(0), msg.sender, totalSupply);
    }

    function transfer(address to, uint256 value) external returns (bool) {
        move(msg.sender, to, value);
        return true;
    }

    function approve(address spender, uint256 value) public virtual returns (bool) {
        allowance[msg.sender][spender] = value;
        emit Approval(msg.sender, spender, value);
        return true;
    }

    function transferFrom(address from, address to, uint256 value) external returns (bool) {
        require(allowance[from][msg.sender] >= value, "The allowance is too small");
        allowance[from][msg.sender] -= value;
        move(from, to, value);
        return true;
    }

    function move(address from, address to, uint256 value) private {
        require(balanceOf[from] >= value, "The balance is too small");
        balanceOf[from] -= value;
        balanceOf[to] += value;
        emit Transfer(from, to, value);
    }
}

contract Token is NamelessToken {
    string public name;
    string public symbol;

    constructor(string memory _name, string memory _symbol, uint8 _decimals, uint256 supply)
        NamelessToken(_decimals, supply)
    {
        name = _name;
        symbol = _symbol;
    }
}

/// Lets an allowance change only from or to 0, as some tokens do: nobody can then spend the old one and the new one.
contract StrictToken is Token {
    constructor(string memory _name, string memory _symbol, uint8 _decimals, uint256 supply)
        Token(_name, _symbol, _decimals, supply)
    {}

    function approve(address spender, uint256 value) public override returns (bool) {
        require(value == 0 || allowance[msg.sender][spender] == 0, "Set the allowance to 0 first");
        return super.approve(spender, value);
    }
}
